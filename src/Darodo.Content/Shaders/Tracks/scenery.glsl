// Light is baked into the vertex colours. Where a solid texture's alpha is 0 it shines by itself: windows, signs.
// The normal is the way from the model's foot, and the colour's alpha the distance from which it is seen.
#include "haze.glsl"
#include "mirrored.glsl"

#pragma option SWAYS _Sway
uniform sampler2D _MainTex = white;
uniform vec4 _Tiling = vec4(1, 1, 0, 0);
uniform float _Sway = 0;                // metres
uniform vec4 _Flow = vec4(0);           // tiles a second

#ifdef CUTOUT
#pragma cull none
#pragma queue 2450
#endif

varying vec3 light;
varying vec4 haze;
varying vec2 uv;
#ifdef MIRRORED
varying float above;     // metres over the road; what is under it has no image
#endif

#vertex
void main() {
#ifdef MIRRORED
    vec3 foot = inPosition - inNormal;
#else
    vec3 foot = worldPosition() - inNormal;
#endif
    vec3 world = foot + inNormal * fadeOut(0.75, 0.96, distance(foot, cameraPosition) / inColor.a);
#if SWAYS
    world.xz += sin(gameTime * vec2(1.9, 1.3) + dot(world, vec3(0.31, 0.6, 0.23))) * _Sway * clamp(inNormal.y * 0.25, 0.0, 1.0);
#endif
#ifdef MIRRORED
    above = world.y - roadLevel(world.xz);
    world.y -= 2.0 * above;
#endif
    haze = hazeAt(world);
    light = inColor.rgb * haze.a;
    uv = inUv * _Tiling.xy + _Tiling.zw - fract(gameTime * _Flow.xy);
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
#ifdef MIRRORED
    if (above < 0.0) discard;
#endif
    vec4 surface = texture(_MainTex, uv, -0.5 * SHARPENING);
#ifdef CUTOUT
    if (surface.a < 0.4) discard;
    outColor = vec4(surface.rgb * light + haze.rgb, 1);
#else
    outColor = vec4(surface.rgb * mix(vec3(haze.a * 0.7 + 0.35), light, surface.a) + haze.rgb, 1);
#endif
}

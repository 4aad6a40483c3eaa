// Light is baked into the vertex colours. Where a solid texture's alpha is 0 it shines by itself: windows, signs.
#include "haze.glsl"

uniform sampler2D _MainTex = white;

#ifdef CUTOUT
#pragma cull none
#pragma queue 2450
#endif

varying vec3 light;
varying vec4 haze;
varying vec2 uv;

#vertex
void main() {
    vec3 world = worldPosition();
    haze = hazeAt(world);
    light = inColor.rgb * haze.a;
    uv = inUv;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec4 surface = texture(_MainTex, uv, -0.5 * SHARPENING);
#ifdef CUTOUT
    if (surface.a < 0.4) discard;
    outColor = vec4(surface.rgb * light + haze.rgb, 1);
#else
    outColor = vec4(surface.rgb * mix(vec3(haze.a * 0.7 + 0.35), light, surface.a) + haze.rgb, 1);
#endif
}

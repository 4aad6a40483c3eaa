#include "lighting.glsl"

uniform vec4 _Color = vec4(1);
uniform sampler2D _MainTex = white;
uniform vec4 _Tiling = vec4(1, 1, 0, 0);
uniform vec4 _Emission = vec4(0);       // light given off, times the surface's own colour
uniform float _SpecularStrength = 0;
uniform float _Gloss = 40;
uniform float _Reflection = 0;          // of the sky, 0..1
#pragma option SHINY _SpecularStrength _Reflection

#ifdef CUTOUT
#pragma cull none
#pragma queue 2450
uniform float _Cutoff = 0.5;
#endif
#ifdef GLASS
#pragma blend premultiplied
#endif

varying vec4 tint;
varying vec4 place;     // world position, clearness
varying vec3 facing;
varying vec2 uv;

#vertex
void main() {
    vec3 world = worldPosition();
    tint = inColor * _Color;
    place = vec4(world, clearness(world));
    facing = worldNormal();
    uv = inUv * _Tiling.xy + _Tiling.zw;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec4 surface = texture(_MainTex, uv) * tint;
    vec3 normal = normalize(facing);
#ifdef CUTOUT
    if (surface.a < _Cutoff) discard;
#endif
#ifndef GLASS
    surface.a = 1.0;
#endif
    vec3 color = surface.rgb * surface.a * (diffuseLight(place.xyz, normal) + _Emission.rgb);
#if SHINY
    vec3 towardsEye = normalize(cameraPosition - place.xyz);
    float mirror = _Reflection * mix(0.3, 1.0, grazing(normal, towardsEye));
    color = mix(color, skyReflection(reflect(-towardsEye, normal)), mirror);
#if DETAIL > 200
    color += _SpecularStrength * sunHighlight(normal, towardsEye, _Gloss);
#endif
    surface.a = mix(surface.a, 1.0, mirror);
#endif
    outColor = vec4(mix(fogColor * surface.a, color, place.w), surface.a);
}

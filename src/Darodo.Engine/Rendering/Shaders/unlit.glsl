uniform vec4 _Color = vec4(1);
uniform sampler2D _MainTex = white;
uniform vec4 _Tiling = vec4(1, 1, 0, 0);
uniform float _Fog = 1;                 // 0 shows through any fog

#ifdef CUTOUT
#pragma cull none
#pragma queue 2450
uniform float _Cutoff = 0.5;
#endif
#ifdef EFFECT
#pragma blend alpha
#pragma cull none
uniform vec4 _TintColor = vec4(1);
#endif
#ifdef ADDITIVE
#pragma blend add
#endif
#ifdef MARK
#pragma surface
#pragma queue 2600
#endif

varying vec4 tint;
varying vec3 uvAndClearness;

#vertex
void main() {
    vec3 world = worldPosition();
    tint = inColor * _Color;
#ifdef EFFECT
    tint *= _TintColor;
#endif
    uvAndClearness = vec3(inUv * _Tiling.xy + _Tiling.zw, mix(1.0, clearness(world), _Fog));
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec4 color = texture(_MainTex, uvAndClearness.xy) * tint;
#ifdef CUTOUT
    if (color.a < _Cutoff) discard;
#endif
#ifndef EFFECT
    color.a = 1.0;
#endif
#ifdef ADDITIVE
    outColor = vec4(color.rgb * uvAndClearness.z, color.a);
#else
    outColor = vec4(fogged(color.rgb, uvAndClearness.z), color.a);
#endif
}

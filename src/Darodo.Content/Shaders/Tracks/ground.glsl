// Road and land. Texture coordinates are in metres; a fine tiling texture is multiplied by one large map of light and wear.
#include "haze.glsl"

uniform sampler2D _MainTex = white;     // alpha is the relief
uniform vec4 _Tiling = vec4(1, 1, 0, 0);
uniform sampler2D _LightMap = white;    // half the light; alpha is how deep the drift lies
uniform vec4 _LightTiling = vec4(1, 1, 0, 0);
uniform vec4 _Drift = vec4(1);          // snow, sand or moss blown onto the road; clear where none lies
uniform float _Sheen = 0;               // how much of the horizon and the sun it mirrors at a glancing angle

varying vec3 tint;
varying vec3 sheen;
varying vec4 haze;
varying vec2 uv;

#vertex
void main() {
    vec3 world = worldPosition();
    vec3 view = normalize(world - cameraPosition);
    float glancing = 1.0 - abs(view.y);
    glancing *= glancing;
    float glint = max(dot(vec3(view.x, -view.y, view.z), _TowardsGlow.xyz), 0.0);
    sheen = ((fogColor * 0.2 + glowTowards(view) * 0.6) * glancing + sunColor * pow(glint, 26.0) * 0.7) * glancing * _Sheen;
    haze = hazeAt(world);
    tint = inColor.rgb;
    uv = inUv;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec4 grain = texture(_MainTex, uv * _Tiling.xy, -1.25 * SHARPENING);
    vec4 map = texture(_LightMap, uv * _LightTiling.xy + _LightTiling.zw);
    float drift = clamp((map.a * 2.3 - grain.a - 0.12) * 2.2, 0.0, _Drift.a);
    vec3 color = mix(grain.rgb * tint + sheen * grain.a, _Drift.rgb * (0.98 - 0.17 * grain.a), drift);
    outColor = vec4(color * map.rgb * 2.0 * haze.a + haze.rgb, 1);
}

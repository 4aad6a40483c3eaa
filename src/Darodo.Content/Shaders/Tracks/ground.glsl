// Road and land. Texture coordinates are in metres; a fine tiling texture is multiplied by one large map of light and wear.
#include "haze.glsl"

uniform sampler2D _MainTex = white;
uniform vec4 _Tiling = vec4(1, 1, 0, 0);
uniform sampler2D _LightMap = white;    // half the light; alpha is how deep the drift lies
uniform vec4 _LightTiling = vec4(1, 1, 0, 0);
uniform vec4 _Drift = vec4(1);          // snow, sand or moss blown onto the road
uniform float _Sheen = 0;               // how much of the horizon it mirrors at a glancing angle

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
    sheen = (fogColor * 0.35 + glowTowards(view) * 1.5) * glancing * glancing * _Sheen;
    haze = hazeAt(world);
    tint = inColor.rgb;
    uv = inUv;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec3 grain = texture(_MainTex, uv * _Tiling.xy, -1.25 * SHARPENING).rgb;
    vec4 map = texture(_LightMap, uv * _LightTiling.xy + _LightTiling.zw);
    float drift = clamp((map.a * 1.6 - grain.g) * 3.0 + 0.7, 0.0, 1.0) * min(map.a * 8.0, 1.0);
    vec3 color = mix(grain * (tint + sheen), _Drift.rgb * (0.75 + 0.3 * grain.r), drift);
    outColor = vec4(color * map.rgb * 2.0 * haze.a + haze.rgb, 1);
}

// Road and land. Texture coordinates are in metres; a fine tiling texture is multiplied by one large map of light and wear.
#include "haze.glsl"

#pragma option MIRRORS _IsGlossy
uniform sampler2D _MainTex = white;     // alpha is the relief
uniform vec4 _Tiling = vec4(1, 1, 0, 0);
uniform sampler2D _LightMap = white;    // half the light; alpha is how deep the drift lies
uniform vec4 _LightTiling = vec4(1, 1, 0, 0);
uniform vec4 _Drift = vec4(1);          // snow, sand or moss blown onto the road; clear where none lies
uniform float _Sheen = 0;               // how much of the horizon and the sun it mirrors at a glancing angle
uniform float _IsGlossy = 0;            // 1 where puddles mirror their surroundings
uniform float _Puddles = 0;             // how much of the road they cover
uniform sampler2D _Ripples = black;     // in red, where they gather
uniform sampler2D _RenderTex = transparent; // all that stands on the road, as it is seen in it, upside down
uniform float _RenderTexShown = 0;      // 1 while the camera is the one that it was made for

varying vec3 tint;
varying vec3 sheen;
varying vec4 haze;
varying vec2 uv;
#if MIRRORS
varying vec3 ray;                       // from the camera
#endif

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
#if MIRRORS
    ray = world - cameraPosition;
#endif
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
#if MIRRORS
// Puddles are smooth. Elsewhere the grain draws each light out, mostly towards the eye. The alpha is what covers the road.
vec4 mirrored(float relief) {
    const int taps = 9;
    vec2 spot = (gl_FragCoord.xy - viewportRect.xy) / viewportRect.zw;
    spot = vec2(spot.x + (relief - 0.5) * 0.004, 1.0 - spot.y);
    float wet = clamp(texture(_Ripples, uv / 7.0, -1.5 * SHARPENING).r * 2.2 - 2.4 + 2.0 * _Puddles, 0.0, 1.0);
    float glancing = 1.0 + ray.y / length(ray);
    vec4 clear = texture(_RenderTex, spot);
    clear = vec4(clear.rgb * (0.4 + 0.6 * clear.rgb) + (1.0 - clear.a) * mix(zenithColor, fogColor, glancing) * 0.5, 0.5) * wet * glancing;
    vec3 drawn = vec3(0);
    for (int i = 0; i < taps; i++) {
        float away = (float(i) + relief) / float(taps) * 1.4 - 0.4;
        vec3 light = texture(_RenderTex, spot - vec2(0, away * abs(away) * 0.22)).rgb;
        drawn += light * light * (1.0 - abs(away));
    }
    drawn *= (0.1 + 0.4 * wet) * _Puddles;
    return vec4(clear.rgb + drawn / (1.0 + drawn), clear.a) * glancing * _RenderTexShown;
}
#endif

void main() {
    vec4 grain = texture(_MainTex, uv * _Tiling.xy, -1.25 * SHARPENING);
    vec4 map = texture(_LightMap, uv * _LightTiling.xy + _LightTiling.zw);
    float drift = clamp((map.a * 2.3 - grain.a - 0.12) * 2.2, 0.0, _Drift.a);
    vec3 color = mix(grain.rgb * tint + sheen * grain.a, _Drift.rgb * (0.98 - 0.17 * grain.a), drift);
    outColor = vec4(color * map.rgb * 2.0 * haze.a + haze.rgb, 1);
#if MIRRORS
    // Nothing shows through snow or sand.
    vec4 image = mirrored(grain.a) * (1.0 - drift);
    outColor.rgb = outColor.rgb * (1.0 - image.a) + image.rgb * haze.a;
#endif
}

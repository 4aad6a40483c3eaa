#pragma queue 2500
#pragma depth test
#include "haze.glsl"

uniform sampler2D _MainTex = black;     // clouds: heaps, their tops, streaks
uniform vec4 _FogColor = vec4(1);
uniform vec4 _Zenith = vec4(0, 0, 1, 1);
uniform vec4 _CloudLight = vec4(1);
uniform vec4 _CloudShade = vec4(0.5);
uniform float _Cover = 0.4;
uniform float _LitFromBelow = 0;
uniform float _Disc = 1;                // the sun's brightness

varying vec3 towards;
varying float around;

#vertex
void main() {
    towards = inPosition;
    around = inUv.x * 2.0 + gameTime * 0.0007;
    vec4 place = viewProjection * vec4(inPosition, 0);
    gl_Position = vec4(place.xy, place.w * 0.999999, place.w);
}

#fragment
void main() {
    vec3 direction = normalize(towards);
    float up = max(direction.y, 0.0);
    float low = (1.0 - up) * (1.0 - up);
    low *= low;
    vec3 glow = glowTowards(direction);
    vec3 color = mix(_Zenith.rgb, _FogColor.rgb, low) + glow * (0.25 + 0.75 * low);

    float offSun = 1.0 - dot(direction, _TowardsGlow.xyz);
    float disc = fadeOut(0.0002, 0.0005, offSun) + 0.0022 / (offSun + 0.005);
    color += _Disc * disc * vec3(1, 0.85, 0.6);

    vec3 cloud = textureLod(_MainTex, vec2(around, min(up * 1.6, 0.99)), 0.0).rgb;
    float clear = smoothstep(0.0, 0.09, up) * fadeOut(0.5, 0.62, up);
    float streaks = clamp((cloud.b + _Cover - 1.0) * 2.6, 0.0, 1.0);
    vec3 light = _CloudLight.rgb + glow * 0.6;
    color = mix(color, mix(light, _CloudShade.rgb, streaks * streaks * 0.8), streaks * clear * 0.8);
    vec3 heap = mix(_CloudShade.rgb + glow * 0.3, light, mix(cloud.g, 1.0 - cloud.g, _LitFromBelow));
    outColor = vec4(mix(color, heap, smoothstep(0.05, 0.9, cloud.r) * clear * (1.0 - 0.5 * low)), 1);
}

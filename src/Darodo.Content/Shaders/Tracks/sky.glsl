#pragma queue 2500
#pragma depth test
#include "haze.glsl"

uniform sampler2D _MainTex = black;     // clouds: thickness, light
uniform vec4 _FogColor = vec4(1);
uniform vec4 _Zenith = vec4(0, 0, 1, 1);
uniform vec4 _CloudLight = vec4(1);
uniform vec4 _CloudShade = vec4(0.5);
uniform float _Cover = 0.4;
uniform float _Disc = 1;                // the sun's brightness

varying vec3 towards;

#vertex
void main() {
    towards = inPosition;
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
    float disc = fadeOut(0.0005, 0.0007, offSun) + 0.0008 / (offSun + 0.002);
    color += _Disc * disc * vec3(1, 0.85, 0.6);

    vec2 cloud = texture(_MainTex, direction.xz / (up + 0.16) * 0.15 + gameTime * vec2(0.0012, 0.0005)).rg;
    float thickness = cloud.r + _Cover - 1.0;
    float lit = clamp(cloud.g + 0.3 - thickness * 1.9, 0.0, 1.0);
    vec3 cloudColor = mix(_CloudShade.rgb, _CloudLight.rgb, lit) + glow * 0.5;
    float cover = smoothstep(-0.04, 0.14, thickness) * smoothstep(0.015, 0.16, up);
    outColor = vec4(mix(color, cloudColor, cover * 0.92), 1);
}

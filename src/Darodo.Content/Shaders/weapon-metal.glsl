// Worn metal. On a race car the track's zones tell it how much of the scene's light gets to the car.
#include "lighting.glsl"

uniform sampler2D _MainTex = white;
uniform vec4 _Emission = vec4(0);           // light given off, times the surface's own colour
uniform float _Shine = 0.55;
uniform float _Gloss = 28;
uniform float _Reflection = 0.16;           // of the sky, 0..1
uniform float _DiffuseInt = 0;              // 0 where there are no zones, and the scene's light falls in full
uniform vec4 _DiffuseColor = vec4(1);       // the sun
uniform vec4 _AmbientColor = vec4(1);       // the sky
uniform vec4 _SpecularColor = vec4(1);
uniform float _SpecularStrength = 1;

varying vec4 tint;
varying vec4 place;     // world position, clearness
varying vec3 facing;
varying vec2 uv;
varying vec3 sunShare;
varying vec3 skyShare;

#vertex
vec3 shareOf(vec3 light, vec4 zone) { return mix(vec3(1), zone.rgb / max(light, 0.01), clamp(_DiffuseInt, 0.0, 1.0)); }

void main() {
    vec3 world = worldPosition();
    tint = inColor;
    place = vec4(world, clearness(world));
    facing = worldNormal();
    uv = inUv;
    sunShare = shareOf(sunColor, _DiffuseColor);
    skyShare = shareOf(ambientSky, _AmbientColor);
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec3 normal = normalize(facing);
    vec3 towardsEye = normalize(cameraPosition - place.xyz);
    vec3 light = ambientLight(normal) * skyShare + sunLight(normal) * sunShare + lampLight(place.xyz, normal);
    vec3 color = texture(_MainTex, uv).rgb * tint.rgb * (light + _Emission.rgb);
    float mirror = _Reflection * mix(0.3, 1.0, grazing(normal, towardsEye));
    color = mix(color, skyReflection(reflect(-towardsEye, normal)) * skyShare, mirror);
    color += _Shine * _SpecularStrength * _SpecularColor.rgb * sunShare * sunHighlight(normal, towardsEye, _Gloss);
    outColor = vec4(fogged(color, place.w), 1);
}

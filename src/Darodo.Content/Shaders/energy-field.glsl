// A shell of light, brightest where it is seen edge on.
#pragma blend add
#pragma cull none

uniform vec4 _Color = vec4(1);
uniform float _Lines = 0;   // rising scan lines
uniform float _Veins = 0;   // crawling arcs

varying vec3 place;
varying vec3 facing;
varying vec3 local;

#vertex
void main() {
    place = worldPosition();
    facing = worldNormal();
    local = inPosition;
    gl_Position = viewProjection * vec4(place, 1);
}

#fragment
void main() {
    float rim = 1.0 - abs(dot(normalize(facing), normalize(cameraPosition - place)));
    float lines = 0.22 * step(0.6, fract(place.y * 36.0 - realTime * 1.5))
        + 0.7 * smoothstep(0.85, 1.0, fract(place.y * 1.1 - realTime * 0.6));
    float turn = mod(gameTime, 6.2831853); // beside hours, a place would be lost in rounding
    vec3 waves = sin(local * 7.0 + sin(local.yzx * 11.0 + turn * 14.0) * 0.7 + turn * 5.0);
    float veins = fadeOut(0.0, 0.12, abs(waves.x + waves.y + waves.z));
    float light = 0.08 + rim * rim * 0.9 + lines * _Lines + veins * _Veins * 0.55;
    outColor = vec4(_Color.rgb * light + vec3(0.25 * veins * _Veins), _Color.a);
}

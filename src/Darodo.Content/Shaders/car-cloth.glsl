// The dust sheet over a car that has not been won yet. It dissolves in patches, with a glowing edge.
#pragma cull none
#include "lighting.glsl"

uniform vec4 _Color = vec4(0.3, 0.36, 0.45, 1);
uniform sampler2D _MainTex = white;
uniform float _Transparency = 0;

varying vec3 world;
varying vec3 facing;
varying vec2 uv;

#vertex
void main() {
    world = worldPosition();
    facing = worldNormal();
    uv = inUv;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec3 grime = texture(_MainTex, uv * vec2(1, 2)).rgb;
    float left = grime.r * 0.9 + 0.05 - _Transparency;
    if (left < 0.0) discard;
    vec3 normal = normalize(facing);
    float sheen = grazing(normal, normalize(cameraPosition - world));
    vec3 color = _Color.rgb * (0.9 + 0.2 * grime.g + sheen) * (diffuseLight(world, normal) + 0.15);
    outColor = vec4(mix(color, vec3(1, 0.7, 0.2), fadeOut(0.0, 0.04, left) * step(0.001, _Transparency)), 1);
}

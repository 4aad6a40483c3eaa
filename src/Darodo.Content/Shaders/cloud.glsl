// Smoke and dust.
#pragma blend alpha
#pragma cull none

uniform sampler2D _MainTex = white;
uniform float _Melting = 0.8;           // metres above the ground within which it fades

varying vec4 tint;
varying vec3 uvAndClearness;
varying float height;

#vertex
void main() {
    vec3 world = worldPosition();
    tint = inColor;
    uvAndClearness = vec3(inUv, clearness(world));
    height = inSecondUv.x / _Melting;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec4 color = texture(_MainTex, uvAndClearness.xy) * tint;
    outColor = vec4(fogged(color.rgb, uvAndClearness.z), color.a * smoothstep(0.0, 1.0, height));
}

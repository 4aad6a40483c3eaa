// Billows of fire, which burn brightest in their lumps and tatter away from the folds as they fade; or plain smoke and dust.
#pragma blend premultiplied
#pragma cull none

uniform sampler2D _MainTex = white;     // red: the height of the lumps
uniform float _Melting = 0.8;           // metres above the ground within which they fade
uniform float _Behind = 0;              // metres farther off than it is, so that a wreck shows against it

varying vec4 tint;
varying vec3 uvAndClearness;
varying float height;

#vertex
void main() {
    vec3 world = worldPosition();
    tint = inColor;
    uvAndClearness = vec3(inUv, clearness(world));
    height = inSecondUv.x / _Melting;
    gl_Position = viewProjection * vec4(world + normalize(world - cameraPosition) * _Behind, 1);
}

#fragment
void main() {
    vec4 billow = texture(_MainTex, uvAndClearness.xy);
    float melted = smoothstep(0.0, 1.0, height);
#ifdef SMOKE
    billow *= tint;
    outColor = vec4(fogged(billow.rgb, uvAndClearness.z), 1) * billow.a * melted;
#else
    float body = billow.a * billow.r;
    float cover = clamp((body - (1.0 - tint.a) * 0.75) * 3.5, 0.0, 1.0) * min(tint.a * 3.0, 1.0) * melted;
    float fire = smoothstep(0.4, 1.0, max(tint.r, max(tint.g, tint.b)));
    float heat = smoothstep(0.45, 1.0, body);
    vec3 color = tint.rgb * mix(mix(vec3(0.7), tint.rgb * 0.62, fire), vec3(1.2), heat) + fire * heat * heat * heat * vec3(0.4, 0.52, 0.06);
    outColor = vec4(fogged(color, uvAndClearness.z), 1.0 - 0.25 * fire * heat) * cover;
#endif
}

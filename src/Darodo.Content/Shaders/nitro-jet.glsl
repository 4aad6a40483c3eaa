// A jet along +y: a blue sheath with a violet tip, soft at its sides, round a row of white-hot knots.
#pragma blend add

varying vec3 jet;       // metres from the pipe, how squarely it is seen, clearness

#vertex
void main() {
    vec3 world = worldPosition();
    vec3 axis = normalize(localToWorld[1].xyz);
    vec3 towardsEye = cameraPosition - world;
    vec3 outwards = normalize(mat3(localToWorld) * vec3(inNormal.x, 1e-4, inNormal.z));
    jet = vec3(inPosition.y, dot(outwards, normalize(towardsEye - axis * dot(towardsEye, axis))), clearness(world));
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    float middle = jet.y * jet.y;
    float left = fadeOut(0.2, 1.5, jet.x);
    float knots = smoothstep(0.78 - 0.2 * cos(jet.x * 22.0 - 3.0), 1.15, middle) * left * left;
    vec3 sheath = mix(vec3(0.5, 0.15, 1), vec3(0.08, 0.42, 1), left) * middle * left * (1.05 + 0.2 * sin(jet.x * 13.0 - gameTime * 70.0));
    outColor = vec4((sheath + vec3(1.2, 1.0, 0.6) * knots) * jet.z, 1);
}

// Something that glows from within: white-hot where it faces the eye, and of its own colour towards the edge.
varying vec3 tint;
varying vec4 place;     // world position, clearness
varying vec3 facing;
varying vec3 local;

#vertex
void main() {
    vec3 world = worldPosition();
    tint = inColor.rgb;
    place = vec4(world, clearness(world));
    facing = worldNormal();
    local = inPosition;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    float core = abs(dot(normalize(facing), normalize(cameraPosition - place.xyz)));
    vec3 waves = sin(local * 38.0 + sin(local.yzx * 55.0 + realTime * 3.0) + realTime * 2.0);
    float veins = fadeOut(0.0, 0.5, abs(waves.x + waves.y + waves.z));
    vec3 color = mix(tint * (0.7 + 0.4 * core), vec3(1), 0.42 * pow(core, 6.0) + 0.22 * veins * core);
    outColor = vec4(fogged(color, place.w), 1);
}

// A soft patch under a prop. It is fixed to the prop, and so fades as soon as that is knocked over.
#pragma blend alpha
#pragma surface
#pragma queue 2600
varying vec3 spot;      // place within the patch, strength

#vertex
void main() {
    vec3 world = worldPosition();
    spot = vec3(inUv * 2.0 - 1.0, smoothstep(0.95, 0.985, localToWorld[1].y) * clearness(world));
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    outColor = vec4(0.01, 0.01, 0.02, 0.6 * spot.z * fadeOut(0.35, 1.0, length(spot.xy)));
}

// A soft patch under a car. Each of the 4 x 4 vertices names its row and column in its second coordinates.
#pragma blend alpha
#pragma cull none
#pragma surface
#pragma queue 2600

uniform float _TranspDnc = 0;
#ifdef DRAPED
uniform mat4 _heightArr;
#endif

varying vec3 spot;      // place within the patch, strength

#vertex
void main() {
    vec3 world = worldPosition();
#ifdef DRAPED
    world.y = _heightArr[int(inSecondUv.y)][int(inSecondUv.x)];
#endif
    spot = vec3(inUv * 2.0 - 1.0, (1.0 - _TranspDnc) * clearness(world));
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    float outside = length(max(abs(spot.xy) - vec2(0.5, 0.72), 0.0) / vec2(0.5, 0.28));
    outColor = vec4(0.01, 0.01, 0.02, 0.85 * spot.z * fadeOut(0.0, 1.0, outside));
}

// The scanner's beam on a car: a grid between two bright edges, wherever the projector sees.
#pragma blend add
#pragma surface
uniform mat4 _Beam;
uniform vec4 _TintColorA = vec4(1);     // the edges
uniform vec4 _TintColorB = vec4(1);     // the wash between them
uniform vec4 _StripeColor = vec4(1);

varying vec4 place;                     // world position, and -1..1 across the beam

#vertex
void main() {
    vec3 world = worldPosition();
    place = vec4(world, (_Beam * vec4(world, 1)).y);
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    float across = abs(place.w);
    vec3 cell = abs(fract(place.xyz * 9.0) - 0.5);
    float grid = smoothstep(0.42, 0.48, max(cell.x, cell.z));
    vec3 color = _TintColorB.rgb * 0.35 + _StripeColor.rgb * grid * 0.6 + _TintColorA.rgb * smoothstep(0.8, 0.97, across);
    outColor = vec4(color * step(across, 1.0), 1);
}

// Scorched road that glows through its cracks. u runs across the strip, and the colour's alpha fades it.
#pragma blend premultiplied
#pragma cull none
#pragma surface
varying vec3 place;
varying vec2 across;

#vertex
void main() {
    place = worldPosition();
    across = vec2(inUv.x, inColor.a);
    gl_Position = viewProjection * vec4(place, 1);
}

#fragment
void main() {
    vec2 waves = sin(place.xz * 3.4 + sin(place.zx * 3.1 + gameTime * 5.0) * 1.2);
    float heat = 1.0 - abs(waves.x + waves.y) * 0.5;
    float inside = 1.0 - abs(2.0 * across.x - 1.0);
    float cover = smoothstep(0.0, 0.3, inside - 0.15 * (1.0 - heat)) * across.y;
    vec3 color = mix(vec3(0.1, 0.02, 0.01), vec3(1, 0.3, 0.02), smoothstep(0.62, 0.92, heat));
    color = mix(color, vec3(1, 0.9, 0.4), smoothstep(0.88, 1.0, heat) * inside);
    outColor = vec4(color, 0.9) * cover;
}

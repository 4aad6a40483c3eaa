// Reads a cube map: six squares in a row, looking along +x, -x, +y, -y, +z and -z.
vec4 surroundings(sampler2D cubeMap, vec3 d) {
    vec3 size = abs(d);
    vec4 face = size.x >= size.y && size.x >= size.z ? vec4(-sign(d.x) * d.z, d.y, d.x, 0)
        : size.y >= size.z ? vec4(-sign(d.y) * d.x, d.z, d.y, 2)
        : vec4(sign(d.z) * d.x, d.y, d.z, 4);
    // Half a pixel in from the edges, or the next square would bleed in.
    float rim = 0.5 / float(textureSize(cubeMap, 0).y);
    vec2 uv = clamp(face.xy / abs(face.z) * 0.5 + 0.5, rim, 1.0 - rim);
    return textureLod(cubeMap, vec2((face.w + step(face.z, 0.0) + uv.x) / 6.0, uv.y), 0.0);
}

// With MIRRORED, scenery is drawn as its image in the road, which is level or sloping with the road nearest to it.
#ifdef MIRRORED
uniform sampler2D _RoadLevels = black;  // red and green are the low and the high byte of a height
uniform vec3 _RoadCorner = vec3(0);
uniform vec4 _RoadScale = vec4(1);      // metres a texel, and from the lowest height to the highest

float roadLevel(vec2 place) {
    vec2 texel = clamp((place - _RoadCorner.xz) / _RoadScale.x, vec2(0), vec2(textureSize(_RoadLevels, 0) - 2));
    ivec2 cell = ivec2(texel);
    vec2 share = texel - vec2(cell);
    const vec2 bytes = vec2(255, 65280) / 65535.0;
    float near = mix(dot(texelFetch(_RoadLevels, cell, 0).rg, bytes), dot(texelFetch(_RoadLevels, cell + ivec2(1, 0), 0).rg, bytes), share.x);
    float far = mix(dot(texelFetch(_RoadLevels, cell + ivec2(0, 1), 0).rg, bytes), dot(texelFetch(_RoadLevels, cell + ivec2(1, 1), 0).rg, bytes), share.x);
    return _RoadCorner.y + mix(near, far, share.y) * _RoadScale.y;
}
#endif

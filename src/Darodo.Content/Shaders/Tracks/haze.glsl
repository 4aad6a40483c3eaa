// The air glows on the sun's side. Sky and scenery share this, so that the horizon has no seam.

uniform vec4 _Glow = vec4(0);
uniform vec4 _TowardsGlow = vec4(0, 1, 0, 0);

vec3 glowTowards(vec3 direction) {
    float near = dot(direction, _TowardsGlow.xyz) * 0.5 + 0.5;
    near *= near;
    near *= near;
    return _Glow.rgb * near * near;
}

// What the air adds to a point (rgb), and how much of its own colour is left (a).
vec4 hazeAt(vec3 world) {
    // The haze lies low, so that peaks and towers stand out of it.
    float clear = pow(clearness(world) + 1e-6, 1.0 / (1.0 + max(world.y - 25.0, 0.0) / 170.0));
    return vec4((fogColor + glowTowards(normalize(world - cameraPosition))) * (1.0 - clear), clear);
}

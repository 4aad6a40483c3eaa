// The scene's lights. All directions are unit vectors in world space.

vec3 ambientLight(vec3 normal) { return mix(ambientGround, ambientSky, normal.y * 0.5 + 0.5); }

vec3 sunLight(vec3 normal) { return sunColor * max(dot(normal, towardsSun), 0.0); }

vec3 lampLight(vec3 world, vec3 normal) {
    vec3 sum = vec3(0);
#if LAMPS
    for (int i = 0; i < int(lampCount); i++) {
        vec3 offset = lampPlace[i].xyz - world;
        float squared = dot(offset, offset) + 1e-4;
        vec3 towards = offset * inversesqrt(squared);
        float reach = max(1.0 - squared * lampPlace[i].w, 0.0);
        float cone = clamp(lampAim[i].w - dot(towards, lampAim[i].xyz), 0.0, 1.0);
        sum += lampColor[i].rgb * (reach * reach * cone * max(dot(normal, towards) * 0.85 + 0.15, 0.0));
    }
#endif
    return sum;
}

vec3 diffuseLight(vec3 world, vec3 normal) {
    return ambientLight(normal) + sunLight(normal) + lampLight(world, normal);
}

// The sun's highlight; gloss runs from about 8 (dull) to 200 (polished).
vec3 sunHighlight(vec3 normal, vec3 towardsEye, float gloss) {
    float facing = max(dot(normal, normalize(towardsEye + towardsSun)), 0.0);
    return sunColor * pow(facing, gloss) * clamp(dot(normal, towardsSun) * 4.0, 0.0, 1.0);
}

// What a mirror shows in this direction: dark ground, a bright horizon, the sky above.
vec3 skyReflection(vec3 direction) {
    vec3 sky = mix(fogColor, zenithColor, sqrt(max(direction.y, 0.0)));
    return mix(ambientGround * 0.5, sky, smoothstep(-0.08, 0.04, direction.y));
}

// 0 face on, 1 at a grazing angle.
float grazing(vec3 normal, vec3 towardsEye) {
    float edge = 1.0 - clamp(dot(normal, towardsEye), 0.0, 1.0);
    return edge * edge * edge * edge;
}

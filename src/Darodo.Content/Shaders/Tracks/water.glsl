#include "haze.glsl"

uniform sampler2D _MainTex = white;     // ripples
uniform vec4 _Color = vec4(0, 0.2, 0.3, 1);

varying vec3 world;

#vertex
void main() {
    world = worldPosition();
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec2 tilt = texture(_MainTex, world.xz / 43.0 + gameTime * 0.011, -1.5 * SHARPENING).rg
        + texture(_MainTex, world.zx / 117.0 - gameTime * 0.006, -1.5 * SHARPENING).gr - 1.0;
    vec3 view = normalize(world - cameraPosition);
    vec3 mirrored = reflect(view, normalize(vec3(tilt.x * 0.3, 1, tilt.y * 0.3)));
    float low = 1.0 - abs(mirrored.y);
    low *= low;
    vec3 sky = mix(zenithColor, fogColor, low) + glowTowards(mirrored) * low;
    float glitter = 0.004 / (1.004 - dot(mirrored, _TowardsGlow.xyz));
    vec3 color = mix(_Color.rgb, sky, low * low * 0.62) + sunColor * glitter;
    float clear = clearness(world);
    outColor = vec4(mix(fogColor + glowTowards(view), color, clear), 1);
}

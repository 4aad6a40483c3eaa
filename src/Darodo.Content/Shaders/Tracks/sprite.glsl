// Squares that face the camera. All four corners lie at the centre; the normal holds (size, phase, ground height).
// For a reflection, the phase and the alpha are the road's slope along x and z.
// A beam's corners lie at its two ends; its normal is its radius along its axis, and its alpha its reach.
#include "haze.glsl"
#include "mirrored.glsl"
#pragma blend premultiplied
#pragma cull none

uniform sampler2D _MainTex = white;

varying vec4 tint;
varying vec2 uv;
#ifdef REFLECTION
varying vec4 ray;       // from the camera, and the camera's height over the road
#endif

#vertex
void main() {
    vec3 right = vec3(worldToView[0][0], worldToView[1][0], worldToView[2][0]);
    vec3 up = vec3(worldToView[0][1], worldToView[1][1], worldToView[2][1]);
    vec3 centre = worldPosition();
    float size = inNormal.x;
#ifdef MIRRORED
    centre = inPosition;
    float above = centre.y - roadLevel(centre.xz);
    centre.y -= 2.0 * above;
    size *= step(0.0, above);
#endif
    float away = distance(centre, cameraPosition);
    uv = inUv;

#ifdef HALO
    float near = smoothstep(size, size * 4.0, away);
    tint = vec4(inColor.rgb * sqrt(clearness(centre)) * near, 0);
    centre += (cameraPosition - centre) / away * min(size * 0.6, away * 0.5);
    gl_Position = viewProjection * vec4(centre + (right * inUv.x + up * inUv.y) * size * step(0.001, near), 1);
#endif

#ifdef SMOKE
    float age = fract(inNormal.y + gameTime * 0.03);
    centre += vec3(7.0 * age * age, 9.0 * age, 3.0 * age * age) * size;
    size *= 0.8 + 3.0 * age;
    float turn = inNormal.y * 40.0 + age * 2.0;
    vec2 corner = mat2(cos(turn), sin(turn), -sin(turn), cos(turn)) * inUv;
    vec4 haze = hazeAt(centre);
    float cover = inColor.a * smoothstep(0.0, 0.04, age) * (1.0 - age);
    tint = vec4(inColor.rgb * (1.0 + 0.15 * corner.y) * haze.a + haze.rgb, 1) * cover;
    gl_Position = viewProjection * vec4(centre + (right * corner.x + up * corner.y) * size, 1);
#endif

#ifdef MIST
    float cover = inColor.a * smoothstep(35.0, 100.0, away) * fadeOut(280.0, 420.0, away);
    centre += right * sin(gameTime * 0.13 + inNormal.y) * 6.0;
    tint = vec4(inColor.rgb + glowTowards(normalize(centre - cameraPosition)), 1) * cover;
    gl_Position = viewProjection * vec4(centre + (right * inUv.x + up * inUv.y * 0.2) * size * step(0.001, cover), 1);
#endif

#ifdef BEAM
    float seen = smoothstep(25.0, 70.0, away) * fadeOut(0.6, 1.0, away / inColor.a);
    vec3 aside = normalize(cross(inNormal, centre - cameraPosition)) * length(inNormal) * (0.65 + 0.35 * inUv.y);
    tint = vec4(inColor.rgb * seen, 0);
    gl_Position = viewProjection * vec4(centre + aside * inUv.x * step(0.001, seen), 1);
#endif
#ifdef REFLECTION
    // The lamp's mirror image, drawn out downwards, and given the depth of the road that it is seen through.
    float road = inNormal.z + 0.12;
    float eye = cameraPosition.y - road - dot(vec2(inNormal.y, inColor.a), cameraPosition.xz - centre.xz);
    float fade = fadeOut(90.0, 170.0, away) * smoothstep(8.0, 22.0, away) * smoothstep(0.3, 1.2, eye);
    float depth = (centre.y - road + 1.5) * (1.0 - inUv.y) * 1.15;
    vec3 image = vec3(centre.x, road - depth, centre.z) + normalize(vec3(right.x, 0, right.z)) * inUv.x * size * 0.55 * step(0.001, fade);
    ray = vec4(image - cameraPosition, eye);
    tint = vec4(inColor.rgb * fade, 0);
    float share = max(eye, 0.1) / (max(eye, 0.1) + depth);
    gl_Position = viewProjection * vec4(cameraPosition + ray.xyz * share, 1) / share;
    ray.y = -eye - depth;
#endif
}

#fragment
void main() {
    float fall = max(1.0 - dot(uv, uv), 0.0);
#ifdef HALO
    float squared = fall * fall;
    squared *= squared;
    outColor = tint * (0.22 * fall * fall + 0.6 * squared * squared * squared * squared);
#endif
#ifdef SMOKE
    outColor = tint * clamp(fall * (texture(_MainTex, uv * 0.3).r * 3.4 - 0.7), 0.0, 1.0);
#endif
#ifdef MIST
    outColor = tint * fall * fall;
#endif
#ifdef BEAM
    float across = max(1.0 - uv.x * uv.x, 0.0);
    outColor = tint * across * across * clamp(4.0 + 4.0 * uv.y, 0.0, 1.0) * clamp(0.5 - 0.5 * uv.y, 0.0, 1.0);
#endif
#ifdef REFLECTION
    vec2 onRoad = cameraPosition.xz - ray.xz * ray.w / ray.y;
    outColor = tint * fall * fall * max(texture(_MainTex, onRoad / 7.0, -1.5 * SHARPENING).r * 2.6 - 0.7, 0.0) * 0.62;
#endif
}

// Bodies, glass and wheels. Cars take their light from the track's zones through these values, not from the sun.
// A vertex's u names what it is made of; in a wheel pack its v names the wheel, and on a lamp the way to the lens's edge.
#ifdef GLASS
#pragma blend premultiplied
#pragma queue 2700
#endif
#include "lighting.glsl"

uniform vec4 _SkinColor = vec4(0.6, 0.6, 0.6, 1);
uniform float _SkinMultiplier = 1;
uniform float _Spec_Factor = 1;                     // the clear coat: 0 matte, 1 polished
uniform float _Spec_Gloss = 0;                      // metal flake in the paint, 0..1
uniform vec4 _Spec_Color = vec4(0);                 // what the paint turns to when seen aslant, and how far
uniform float _FresnellFactor = 0.25;
uniform vec4 _FresnellColor = vec4(0.7, 0.8, 1, 1);
uniform float _DiffuseInt = 1;
uniform vec4 _DiffuseColor = vec4(1, 0.96, 0.9, 1);
uniform vec4 _AmbientColor = vec4(0.6, 0.64, 0.72, 1);
uniform vec4 _lightDir = vec4(0);                   // until a zone sets it, the light hangs over the viewer's shoulder
uniform vec4 _SpecularColor = vec4(1);
uniform float _SpecularStrength = 1;
uniform float _TravelDist = 0;                      // 0..2 pi, so that reflections stream over a moving car
uniform float _WorldY = 0;
uniform sampler2D _MainTex = white;                 // red: clouds of dirt, green: fine scuffs, blue: wire mesh, alpha: flakes
#ifdef WHEELS
uniform mat4 _mx0;
uniform mat4 _mx1;
uniform mat4 _mx2;
uniform mat4 _mx3;
#endif
#ifdef BURN
uniform float _mixRatio = 0;                        // 0 ablaze, 2.5 burnt out
#endif

varying vec4 place;     // world position, clearness
varying vec3 facing;
varying vec4 tint;      // linear colour, openness to the sky
varying vec4 finish;    // share of paint, metal, polish, glow
varying vec4 wear;      // dirt, rust, wire mesh, glass
varying vec4 local;     // on the grime, height, across a lens or a tread
varying vec3 offset;    // from the car's middle
varying vec3 towardsLight;
varying vec2 heading;   // cosine and sine

#vertex
// Paint, enamel, plastic, steel, chrome, glass, lamp, mesh, rust.
const vec4 finishes[9] = vec4[](
    vec4(1, 0, 0, 0), vec4(0, 0, 0.8, 0), vec4(0, 0, 0.1, 0), vec4(0, 0.55, 0.3, 0), vec4(0, 1, 1, 0),
    vec4(0, 0, 1.7, 0), vec4(0, 0, 0.6, 1), vec4(0, 0.2, 0.1, 0), vec4(0, 0.3, 0.12, 0));
const vec4 wears[9] = vec4[](
    vec4(0.6, 0, 0, 0), vec4(0.3, 0, 0, 0), vec4(0.5, 0, 0, 0), vec4(1, 0.15, 0, 0), vec4(0.1, 0, 0, 0),
    vec4(0, 0, 0, 1), vec4(0), vec4(0, 0, 1, 0), vec4(1, 1.1, 0, 0));

void main() {
#ifdef WHEELS
    mat4 pose = inUv.y < 0.5 ? _mx0 : inUv.y < 1.5 ? _mx1 : inUv.y < 2.5 ? _mx2 : _mx3;
    vec3 world = (pose * vec4(inPosition, 1)).xyz;
    facing = mat3(pose) * inNormal;
    offset = vec3(0);
#else
    vec3 world = worldPosition();
    facing = worldNormal();
    offset = mat3(localToWorld) * (inPosition - vec3(0, 0.6, 0));
#endif
    int kind = int(inUv.x + 0.5);
    finish = finishes[kind];
    wear = wears[kind];
    finish.yz += finish.x * vec2(_Spec_Gloss, _Spec_Factor);
    vec3 color = inColor.rgb * mix(vec3(1), _SkinColor.rgb * _SkinMultiplier, finish.x);
#ifdef GLASS
    color = _SkinColor.rgb;
#else
    color = mix(color, vec3(0.07, 0.1, 0.14), wear.w);
#endif
#ifdef RIM
    local = vec4(inPosition.zy, 1, kind == 2 && abs(inNormal.x) < 0.8 ? inPosition.x : 0.0);
    tint = vec4(color * color, 0.8);
#else
    // One slanted projection serves sides and top; the nose and the tail get their own.
    local = vec4(abs(inNormal.z) > 0.6 ? inPosition.xy : inPosition.zy + vec2(0, abs(inPosition.x)), inPosition.y, inUv.y);
    tint = vec4(color * color, clamp(0.15 + inPosition.y * 1.2, 0.0, 1.0));
#endif
    vec3 studio = transpose(mat3(worldToView))[0] * 0.5 + normalize(cameraPosition - localToWorld[3].xyz) * 0.45 + vec3(0, 0.75, 0);
    towardsLight = normalize(_lightDir.xyz * (_lightDir.y > 0.0 ? 1.0 : -1.0) + studio * 1e-3);
    heading = vec2(cos(radians(_WorldY)), sin(radians(_WorldY)));
    place = vec4(world, clearness(world));
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
// The world as a mirror shows it: dark ground, a broken skyline, a bright horizon, and bands of light overhead.
// At a lower detail the skyline is level, and the bands are one even sheen.
vec3 surroundings(vec3 ray, vec3 ambient, vec3 light, float blur) {
    float skyline = -0.15;
    // However dark the night, the horizon keeps the colour of the place.
    vec3 haze = fogColor * fogColor;
    haze *= 0.5 + 0.6 / (max(haze.r, haze.b) + 0.02);
    vec3 sky = mix(haze * 0.8 + light * 0.6, zenithColor * zenithColor * 0.3 + ambient * 0.15, sqrt(clamp(ray.y * 2.0 + 0.3, 0.0, 1.0)));
    float overhead = 0.25;
#if DETAIL > 200
    vec2 turned = vec2(ray.x * heading.x - ray.z * heading.y, ray.x * heading.y + ray.z * heading.x);
    float passing = sin(turned.y * 9.0 + _TravelDist * 6.0);
    skyline += 0.025 * passing * turned.x;
    float band = sin(turned.x * 8.0 + ray.y * 7.0 + 1.2 + _TravelDist) * (0.9 + 0.1 * passing);
    overhead = smoothstep(0.66 - blur, 0.72 + blur, band);
#endif
    sky += (light * 1.7 + haze * 0.5) * overhead * smoothstep(0.1 - blur, 0.7 + blur, ray.y) * (1.5 - blur * 1.6);
    return mix(ambient * (0.03 + 0.45 * max(-ray.y, 0.0)), sky, smoothstep(-blur, blur, ray.y - skyline));
}

// A lamp from its middle to its edge: a hot core, a dark gap, a bright ring, and the deep colour of the lens.
vec3 lens(vec3 color, float outwards) {
    float core = fadeOut(0.15, 0.42, outwards);
    float ring = fadeOut(0.06, 0.2, abs(outwards - 0.72));
    return color * (0.2 + 0.5 * color.b + 1.3 * core + 0.9 * ring) + sqrt(color) * core * 0.45;
}

void main() {
    vec3 normal = normalize(facing);
    vec3 towardsEye = normalize(cameraPosition - place.xyz);
    // Never quite dark: a car must stay readable at night and in tunnels.
    vec3 light = _DiffuseColor.rgb * _DiffuseColor.rgb * _DiffuseInt * 0.68 + 0.32;
    vec3 ambient = _AmbientColor.rgb * _AmbientColor.rgb * 0.75 + 0.07;
    float faceOn = clamp(dot(normal, towardsEye), 0.0, 1.0);
    float aslant = 1.0 - faceOn;
    vec3 grime = texture(_MainTex, local.xy * mix(0.45, 1.6, wear.z)).rgb;

    vec3 albedo = mix(tint.rgb, _Spec_Color.rgb * _Spec_Color.rgb, _Spec_Color.a * finish.x * smoothstep(0.12, 0.7, aslant));
    albedo *= mix(1.0, grime.b, wear.z) * (1.0 - wear.x * (1.0 - finish.x) * 0.35 * grime.g);
#ifdef WHEELS
    albedo *= 1.0 - 0.75 * fadeOut(0.08, 0.16, abs(fract(local.w * 15.0) - 0.5));
#endif
    float rust = smoothstep(0.0, 0.07, grime.r + grime.g * 0.4 - 1.12 + wear.y * 0.52) * step(0.01, wear.y);
    float dust = wear.x * fadeOut(0.1, 0.62, local.z + 0.3 - grime.r * 0.6) * 0.5;
    albedo = mix(mix(albedo, vec3(0.2, 0.065, 0.022) * (0.6 + grime.g), rust), vec3(0.1, 0.08, 0.06), dust);
    float metal = finish.y * (1.0 - rust);
    float polish = finish.z * (1.0 - max(rust, dust));
    float glow = finish.w;
#ifdef BURN
    albedo = mix(vec3(0.012), vec3(0.07, 0.04, 0.028), grime.r * grime.g * 2.0);
    metal = polish = glow = 0.0;
#endif

    vec3 ray = reflect(-towardsEye, normal);
    float sunward = max(dot(ray, towardsLight), 0.0);
    // As if the surroundings were only metres away, so that they slide across flat panels too.
    vec3 mirror = surroundings(normalize(ray + offset * vec3(0.2, 0.3, 0.16)), ambient, light, mix(0.5, 0.025, min(polish, 1.0)));
    vec3 diffuse = ambient * (0.52 + 0.42 * normal.y) + light * (0.62 * max(dot(normal, towardsLight), 0.0) + 0.3 * faceOn * faceOn) + mirror * 0.12;
    vec3 flake = mirror * 0.62 + diffuse * 0.22 + light * 2.2 * pow(sunward, 6.0);
    float glitter = 1.0;
#if DETAIL > 200
    glitter = 0.8 + 0.4 * texture(_MainTex, local.xy * 2.3).a;
#endif
    flake *= mix(1.15, (1.35 - aslant * 1.05) * glitter, finish.x);
    vec3 color = albedo * mix(diffuse + lampLight(place.xyz, normal) * 0.6, flake, metal);
    float fresnel = aslant * aslant * aslant * aslant;
#ifdef GLASS
    // It is blended after the square root, where a faint reflection would count for too much.
    float cover = 0.3 + 0.6 * aslant * aslant + 1.2 * max(albedo.r, max(albedo.g, albedo.b));
    color *= cover * cover;
    mirror *= min(mirror * 0.2 + 0.1, 1.0);
#else
    const float cover = 1.0;
#endif
    // Glass and metal colour what they reflect.
    color += mirror * mix(vec3(1), normalize(sqrt(max(albedo, 0.0)) + 0.06) * 1.3, max(wear.w, metal * 0.8)) * (polish + 0.14 * finish.x) * (0.065 + 0.45 * fresnel);
    color += _SpecularColor.rgb * light * _SpecularStrength * pow(sunward, 6.0 + 400.0 * polish * polish) * (0.035 + min(polish * polish, 1.0));
    color += clamp(_FresnellColor.rgb, 0.0, 1.0) * ambient * _FresnellFactor * fresnel * min(0.25 + polish + finish.x, 1.0);
    color = mix(color * tint.a * 1.3, lens(max(albedo, 0.0), abs(local.w)) * (1.0 - aslant * 0.45), glow);
#ifdef BURN
    float embers = smoothstep(0.0, 0.25, grime.r * 0.8 + grime.g * 0.3 - 0.44 - _mixRatio * 0.09);
    color += vec3(2.4, 0.36, 0.03) * embers * embers;
#endif

    color = max(color, 0.0);
    // By the brightest channel, or strong paint would bleach in the sun.
    vec3 peak = mix(color, vec3(max(color.r, max(color.g, color.b))), 0.7);
    color *= (1.0 + peak * 0.12) / (1.0 + peak * 0.45);
    outColor = vec4(mix(fogColor * cover, sqrt(color), place.w), min(cover, 1.0));
}

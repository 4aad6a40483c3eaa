// Comes before every shader. A shader's own text is:
//
//   #pragma blend opaque|alpha|premultiplied|add|multiply   (all but opaque stop writing depth, and queue at 3000)
//   #pragma cull back|front|none
//   #pragma depth write|test|none                           (after "blend")
//   #pragma surface                                         (lies on another surface without flicker)
//   #pragma queue 2450
//   #pragma option WET _Rain _Puddles                       ("#if WET" holds for a material with either above 0)
//   #include "lighting.glsl"
//   uniform vec4 _Color = vec4(1, 1, 1, 1);                 (one a line; these are the material's values)
//   uniform sampler2D _MainTex = white;                     (or black, transparent)
//   varying vec2 uv;
//   #vertex
//   void main() { uv = inUv; gl_Position = viewProjection * vec4(worldPosition(), 1); }
//   #fragment
//   void main() { outColor = texture(_MainTex, uv) * _Color; }
//
// In software both sides of an "if" are paid for at every pixel, so leave dear work out with an option instead.
// Multiply a negative mipmap bias by SHARPENING: it stands in for anisotropic filtering, and would shimmer on top of it.
// With multisampling a varying can leave its range at a triangle's edge: clamp it before sqrt or pow.

#define MAX_LAMPS 4

layout(std140) uniform Frame {
    mat4 viewProjection;
    mat4 worldToView;
    vec3 cameraPosition;
    float gameTime; // seconds
    vec3 towardsSun;
    float realTime;
    vec3 sunColor;
    float lampCount;
    vec3 ambientSky;
    vec3 ambientGround;
    vec3 zenithColor;
    vec3 fogColor;
    vec4 fogTerms;
    vec4 viewportRect;              // x, y, width, height in pixels
    vec4 lampPlace[MAX_LAMPS];      // position, 1 / range squared
    vec4 lampColor[MAX_LAMPS];
    vec4 lampAim[MAX_LAMPS];        // a spot's direction and edge, scaled so that the cone fades over 0..1
};

// How much of a colour at this place survives the fog: 1 near by, 0 far away.
float clearness(vec3 world) {
    float d = distance(world, cameraPosition);
    return clamp(fogTerms.x * d + fogTerms.y, 0.0, 1.0) * exp2(-d * (fogTerms.z + fogTerms.w * d));
}

// From 1 down to 0. With its edges swapped, smoothstep is undefined, and drivers differ.
float fadeOut(float from, float to, float x) { return 1.0 - smoothstep(from, to, x); }

vec3 fogged(vec3 color, float clear) { return mix(fogColor, color, clear); }

#ifdef VERTEX
#define varying out
layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec2 inUv;
layout(location = 3) in vec4 inColor;
layout(location = 4) in vec4 inTangent;
layout(location = 5) in vec2 inSecondUv;

uniform mat4 localToWorld;
uniform mat3 normalToWorld;
uniform vec4 clipEdges; // left, bottom, right, top, in the mesh's own space

vec3 worldPosition() { return (localToWorld * vec4(inPosition, 1)).xyz; }
vec3 worldNormal() { return normalize(normalToWorld * inNormal); }

// A shader for 2D calls this to obey the draw's clip rectangle.
#define clipToRect() gl_ClipDistance[0] = inPosition.x - clipEdges.x; gl_ClipDistance[1] = inPosition.y - clipEdges.y; gl_ClipDistance[2] = clipEdges.z - inPosition.x; gl_ClipDistance[3] = clipEdges.w - inPosition.y
#else
#define varying in
out vec4 outColor;
#endif

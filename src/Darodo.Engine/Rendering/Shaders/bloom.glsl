// One step of the glow: a blurred copy of a picture, over the whole viewport.
#pragma cull none
#pragma depth none

uniform sampler2D _MainTex;
uniform float _Threshold = 0;
uniform float _Strength = 1;

varying vec2 uv;

#vertex
void main() {
    uv = inUv;
    gl_Position = vec4(inPosition.xy, 0, 1);
}

#fragment
vec3 bright(vec2 at) {
    vec3 color = texture(_MainTex, at).rgb;
    // Bright, saturated colours are lights; bright greys are mostly snow, cloud and paint.
    float peak = max(color.r, max(color.g, color.b));
    float grey = min(color.r, min(color.g, color.b));
    return _Threshold > 0.0 ? color * smoothstep(_Threshold, 1.0, peak) * (1.0 - 0.75 * grey) : color;
}

void main() {
    vec2 d = 1.0 / vec2(textureSize(_MainTex, 0));
    vec3 sum = bright(uv + d) + bright(uv - d) + bright(uv + vec2(d.x, -d.y)) + bright(uv + vec2(-d.x, d.y));
    outColor = vec4((sum + 2.0 * bright(uv)) * (_Strength / 6.0), 1);
}

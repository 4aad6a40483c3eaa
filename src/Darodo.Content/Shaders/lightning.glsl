// A band with a white-hot core. u runs from the gun to the target.
#pragma blend premultiplied
#pragma cull none

uniform float _RayPropagation = 1;  // how much of its length is drawn
uniform float _ClotOpacity = 0;     // pulses that run back to the gun

varying vec4 tint;
varying vec2 uv;

#vertex
void main() {
    tint = inColor;
    uv = inUv;
    gl_Position = viewProjection * vec4(worldPosition(), 1);
}

#fragment
void main() {
    float across = 1.0 - abs(2.0 * uv.y - 1.0);
    float clot = _ClotOpacity * 0.15 * smoothstep(0.7, 1.0, 1.0 - fract(uv.x * 3.0 + gameTime * 4.0));
    float cover = smoothstep(0.0, 0.7, across) * step(uv.x, _RayPropagation) * tint.a;
    vec3 color = mix(tint.rgb, vec3(1), smoothstep(0.65, 1.0, across + clot));
    // It partly covers what is behind it, so that it keeps its colour against a bright sky.
    outColor = vec4(color * cover, cover * 0.7);
}

#pragma blend alpha
#pragma cull none
#pragma depth none

uniform vec4 _Color = vec4(1);
uniform sampler2D _MainTex = white;

varying vec4 tint;
varying vec2 uv;

#vertex
void main() {
    tint = inColor * _Color;
    uv = inUv;
    gl_Position = viewProjection * vec4(worldPosition(), 1);
    clipToRect();
}

#fragment
void main() { outColor = texture(_MainTex, uv) * tint; }

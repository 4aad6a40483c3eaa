// Shows one of four rows of a texture, counted from the top.

uniform sampler2D _MainTex = white;
uniform float _Step = 0;

varying vec2 uv;

#vertex
void main() {
    uv = vec2(inUv.x, (inUv.y + 3.0 - _Step) / 4.0);
    gl_Position = viewProjection * vec4(worldPosition(), 1);
}

#fragment
void main() { outColor = vec4(texture(_MainTex, uv).rgb * (1.0 + 0.12 * sin(gameTime * 7.0)), 1); }

// A car that cannot be touched: a hologram with a bright outline and climbing scan lines.
#pragma blend add

uniform vec4 _Color = vec4(0.25, 0.75, 1, 1);

varying vec3 world;
varying vec3 facing;

#vertex
void main() {
    world = worldPosition();
    facing = worldNormal();
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    float edge = 1.0 - abs(dot(normalize(facing), normalize(cameraPosition - world)));
    float lines = 0.7 + 0.3 * sin(world.y * 60.0 - gameTime * 14.0);
    float pulse = 0.85 + 0.15 * sin(gameTime * 11.0);
    outColor = vec4(_Color.rgb * (0.1 + 0.6 * edge * edge) * lines * pulse, _Color.a);
}

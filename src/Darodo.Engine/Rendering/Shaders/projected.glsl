// A picture cast onto a mesh. Here the clip rectangle is in the projector's view, not the mesh's space.
#pragma blend alpha
#pragma surface
#pragma queue 2600

uniform vec4 _Color = vec4(1);
uniform sampler2D _MainTex = white;
uniform mat4 _Projection;

varying vec4 beam;
varying float clear;

#vertex
void main() {
    vec3 world = worldPosition();
    beam = _Projection * vec4(world, 1);
    clear = clearness(world);
    gl_Position = viewProjection * vec4(world, 1);
    gl_ClipDistance[0] = beam.x - clipEdges.x * beam.w;
    gl_ClipDistance[1] = beam.y - clipEdges.y * beam.w;
    gl_ClipDistance[2] = clipEdges.z * beam.w - beam.x;
    gl_ClipDistance[3] = clipEdges.w * beam.w - beam.y;
}

#fragment
void main() {
    vec3 place = beam.xyz / beam.w;
    outColor = texture(_MainTex, place.xy * 0.5 + 0.5) * _Color;
    outColor.a *= clear * step(abs(place.z), 1.0);
}

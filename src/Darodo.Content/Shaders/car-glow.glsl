// Haloes round lamps and exhausts. All four corners of one lie at its centre, and spread out to face the camera.
#pragma blend add
#pragma cull none

uniform float _Intensity = 1;
uniform vec4 _Color = vec4(1);

varying vec3 tint;
varying vec2 corner;

#vertex
void main() {
    vec3 centre = worldPosition();
    vec3 towardsEye = normalize(cameraPosition - centre);
    float size = inColor.a * length(localToWorld[0].xyz) * (0.6 + 0.4 * _Intensity);
    corner = inUv * 2.0 - 1.0;
    vec3 world = centre + transpose(mat3(worldToView)) * vec3(corner * size, 0) + towardsEye * size * 0.6;
    tint = inColor.rgb * _Color.rgb * _Intensity * clearness(centre) * smoothstep(-0.05, 0.6, dot(worldNormal(), towardsEye));
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    float near = max(1.0 - length(corner), 0.0);
    float streak = max(1.0 - abs(corner.y) * 9.0, 0.0) * near;
    outColor = vec4(tint * (near * near * near * 0.6 + streak * 0.14), 1);
}

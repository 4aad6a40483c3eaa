// Bands with a white core along u. The tint's red says how much of them is seen.
#pragma blend premultiplied
#pragma cull none
uniform vec4 _TintColor = vec4(1);
varying vec4 tint;
varying float height;

#vertex
void main() {
    vec3 place = worldPosition();
    tint = vec4(inColor.rgb, min(2.0 * _TintColor.r, 1.0) * smoothstep(1.5, 4.0, distance(place, cameraPosition)));
    height = inUv.y;
    gl_Position = viewProjection * vec4(place, 1);
}

#fragment
void main() {
    float inside = 1.0 - abs(2.0 * height - 1.0);
    float cover = smoothstep(0.0, 0.35, inside) * tint.a * 0.8;
    outColor = vec4(mix(tint.rgb, vec3(1), smoothstep(0.8, 1.0, inside)), 0.8) * cover;
}

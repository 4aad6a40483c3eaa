// Sealed concrete. The room stands upside down beneath it, and shows through where the floor is seen aslant.
#pragma blend alpha
#pragma queue 2460
uniform sampler2D _MainTex = white;     // one slab; alpha is its polish
uniform sampler2D _LightMap = white;    // the whole floor's light and paint, at half brightness

varying vec4 uvs;
varying vec3 towardsEye;

#vertex
void main() {
    vec3 world = worldPosition();
    uvs = vec4(inUv, world.xz / 6.0);
    towardsEye = cameraPosition - world;
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
void main() {
    vec4 slab = texture(_MainTex, uvs.zw);
    float aslant = 1.0 - normalize(towardsEye).y;
    outColor = vec4(slab.rgb * texture(_LightMap, uvs.xy).rgb * 2.0, 1.0 - slab.a * 0.6 * aslant * aslant);
}

// A shell whose triangles fly outwards, shrink and fade. Each corner carries the other two, which gives it the centre.
#pragma blend add
#pragma cull none

uniform vec4 _Color = vec4(1);
uniform float _fxTime = 0;

varying vec4 shard;     // nearness to each corner, strength

#vertex
void main() {
    vec3 centre = (inPosition + inTangent.xyz + vec3(inTangent.w, inUv)) / 3.0;
    float life = clamp(1.0 - _fxTime / (1.5 * inColor.a), 0.0, 1.0);
    vec3 local = centre * (1.0 + 2.0 * inColor.a * _fxTime) + (inPosition - centre) * life;
    shard = vec4(inColor.rgb, life);
    gl_Position = viewProjection * localToWorld * vec4(local, 1);
}

#fragment
void main() {
    float rim = 1.0 - smoothstep(0.0, 0.12, min(shard.r, min(shard.g, shard.b)));
    outColor = vec4(0.3, 0.8, 1.0, shard.a * (0.25 + 0.75 * rim)) * _Color;
}

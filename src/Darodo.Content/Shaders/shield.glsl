// One shell of a car's shield: a honeycomb that lights up in a ring spreading from the point of a hit.
#pragma blend add

uniform vec4 _Color = vec4(0.3, 0.7, 1, 1);
uniform vec4 _Radius = vec4(1, 1, 1, 0);    // the shell's size, the ring's width, shine
uniform vec4 _HitPoint = vec4(0);           // in the shield's own space; w is how far the ring has spread, 0..1
uniform float _Mult = 1;

varying vec3 local;
varying vec3 world;
varying vec3 facing;

#vertex
void main() {
    local = inPosition * _Radius.x;
    world = (localToWorld * vec4(local, 1)).xyz;
    facing = worldNormal();
    gl_Position = viewProjection * vec4(world, 1);
}

#fragment
// 0 in the middle of a cell, 0.5 on its walls.
float honeycomb(vec2 p) {
    const vec2 period = vec2(1, 1.732);
    vec2 a = abs(mod(p, period) - period * 0.5);
    vec2 b = abs(mod(p + period * 0.5, period) - period * 0.5);
    vec2 cell = dot(a, a) < dot(b, b) ? a : b;
    return max(cell.x, dot(cell, period * 0.5));
}

void main() {
    float edge = 1.0 - abs(dot(normalize(facing), normalize(cameraPosition - world)));
    vec3 ball = normalize(local * vec3(1, 1, 0.6) + vec3(0, 0.001, 0));
    float walls = smoothstep(0.38, 0.5, honeycomb(ball.xz / (1.0 + abs(ball.y)) * vec2(7, 10)));
    float ring = fadeOut(0.0, max(_Radius.y, 1e-3), abs(distance(local, _HitPoint.xyz) - _HitPoint.w * 3.2));
    float glow = edge * edge * edge * 0.3 + walls * 0.035 + ring * (0.25 + walls) * 0.2 * sqrt(_Radius.z);
    outColor = vec4(_Color.rgb * glow * _Color.a * _Mult * 0.6 * clearness(world), 1);
}

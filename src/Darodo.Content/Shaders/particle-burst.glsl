// Moves the quads of a GPUParticles mesh. Each particle is born again and again until the end time.
#pragma blend add
#pragma cull none
uniform sampler2D _MainTex = white;
uniform vec4 _startColor = vec4(1);
uniform vec4 _endColor = vec4(1);
uniform vec4 _fadeInOut = vec4(0);
uniform vec4 _gravity = vec4(0);
uniform float _mixColorsOffset = 0;
uniform float _myTime = 0;
uniform float _endTime = 0;
varying vec4 tint;
varying vec2 uv;

#vertex
void main() {
    float time = _myTime - inPosition.z;
    float age = fract(time / inTangent.z);
    float lives = step(0.0, time) * step(_myTime - age * inTangent.z, _endTime);
    vec3 centre = (localToWorld * vec4(inNormal * age + _gravity.xyz * age * age * age, 1)).xyz;
    vec3 corner = vec3(inPosition.xy, 0) * mat3(worldToView) * mix(inTangent.x, inTangent.y, age) * lives;
    tint = mix(_startColor, _endColor, clamp(age + _mixColorsOffset, 0.0, 1.0));
    tint.a *= min(age / max(_fadeInOut.x, 0.001), 1.0) * min((1.0 - age) / max(_fadeInOut.y, 0.001), 1.0);
    uv = inPosition.xy + 0.5;
    gl_Position = viewProjection * vec4(centre + corner, 1);
}

#fragment
void main() { outColor = texture(_MainTex, uv) * tint * vec4(1, 1, 1, fadeOut(0.2, 0.5, distance(uv, vec2(0.5)))); }

/*
 * Decodes the bytes of a method's body into steps that LiteralFlow can follow. Of calls Read until
 * the bytes run out, and Read finds the opcode, takes its operand and turns relative jumps into
 * absolute offsets. Each call must leave the reader exactly at the next step, since an operand
 * read at the wrong size would garble all that follow. A method without a body yields no steps.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Darodo.Playtest;

/// <summary>One step of a compiled method.</summary>
/// <param name="Number">The operand: a token, or the index of an argument or a variable.</param>
/// <param name="Targets">The offsets that it may jump to.</param>
sealed record Instruction(int Offset, OpCode Code, int Number, MemberInfo? Member, int[] Targets)
{
    const byte TwoByteMark = 0xFE;

    static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    /// <summary>The name without its variant: "ldarg" for "ldarg.0" and "ldarg.s".</summary>
    public string Family { get; } = Code.Name!.Split('.')[0];

    // The behaviours are named for what they take, as in Popref_popi.
    public int Pops =>
        Code.StackBehaviourPop == StackBehaviour.Pop0 ? 0 : $"{Code.StackBehaviourPop}".Split('_').Length;

    public static IEnumerable<Instruction> Of(MethodBase method)
    {
        using var reader = new BinaryReader(new MemoryStream(method.GetMethodBody()?.GetILAsByteArray() ?? []));
        while (reader.BaseStream.Position < reader.BaseStream.Length)
            yield return Read(reader, method);
    }

    static Instruction Read(BinaryReader reader, MethodBase method)
    {
        int offset = (int)reader.BaseStream.Position;
        byte first = reader.ReadByte();
        // The two bytes of "ceq", FE 01, join into a short that is negative, which is how
        // OpCode.Value holds it as a key.
        var code = Codes[first == TwoByteMark ? (short)(first << 8 | reader.ReadByte()) : first];
        int number = ReadOperand(reader, code);
        // For a switch the operand is the number of targets, and that many offsets follow it.
        int[] jumps = code.OperandType switch
        {
            OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget => [number],
            OperandType.InlineSwitch => [.. Enumerable.Range(0, number).Select(_ => reader.ReadInt32())],
            _ => [],
        };
        // Tokens inside generic code can refer to type parameters, so the arguments of the type
        // and the method are passed along to resolve them.
        var member = code.OperandType is OperandType.InlineMethod or OperandType.InlineField
            ? method.Module.ResolveMember(
                number,
                method.DeclaringType!.GetGenericArguments(),
                method.IsGenericMethod ? method.GetGenericArguments() : null
            )
            : null;
        // Jumps count from the end of the step, where the reader now stands: a two-byte "br.s" at
        // offset 10 with operand 3 leads to 12 + 3 = 15.
        return new(
            offset,
            code,
            number,
            member,
            [.. jumps.Select(jump => (int)reader.BaseStream.Position + jump)]
        );
    }

    /// <summary>
    /// Operands that nobody needs are still read, to move past them. Without an operand the number
    /// is the last character of the name, which means something only for names ending in a digit:
    /// "ret" gives a number too, and callers must ignore it.
    /// </summary>
    static int ReadOperand(BinaryReader reader, OpCode code) =>
        code.OperandType switch
        {
            OperandType.InlineNone => code.Name![^1] - '0', // as in "ldloc.2"
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI => reader.ReadSByte(),
            OperandType.ShortInlineVar => reader.ReadByte(),
            OperandType.InlineVar => reader.ReadUInt16(),
            OperandType.InlineI8 or OperandType.InlineR => (int)reader.ReadInt64(),
            _ => reader.ReadInt32(),
        };
}

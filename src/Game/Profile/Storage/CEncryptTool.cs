namespace Linxi.Game;

/// <summary>
/// Obfuscates a stored text and adds a checksum against edits. This is no encryption and protects no secret.
/// Texts should be plain ASCII: a code unit just below <see cref="UnitBound"/> may not survive.
/// </summary>
public static partial class CEncryptTool
{
    const string Mask = "q7Xk2Vd9LmR4tZ0bNc8HsJ5wYe1GuP3a";
    const int UnitBound = 512;
    const int Offset = 37;
    const int SumModulus = 65521;
    const int HeaderLength = 4;
    const int MinLength = 32;

    static readonly string[] Fillers =
        ["h3w9c0rjx6n1tb8fzq5ka2ey7ud4mgps", "8vn2ldq0yk5sf7xh1ozc4ti9awr6jbe3", "pe6u1zgm4ax9rk0dw7ct3ls8yh5fo2qn"];

    static int k;

    public static string EncodeString(string? str)
    {
        str ??= "";
        string padded = str.Length < MinLength ? str + NextFiller()[..(MinLength - str.Length)] : str;
        return XORString(IntToString(GetStringSum(padded)) + IntToString(str.Length) + padded, 0, Offset);
    }

    public static string EncodeObject(object obj) => EncodeString(obj.ToString());

    /// <summary>The original text; empty when the checksum or length doesn't match.</summary>
    public static string DecodeString(string? str)
    {
        if (string.IsNullOrWhiteSpace(str) || str.Length < MinLength) return "";
        string plain = XORString(str, -Offset, 0);
        string padded = plain[HeaderLength..];
        int length = StringToInt(plain[2..HeaderLength]);
        return GetStringSum(padded) == StringToInt(plain[..2]) && length <= padded.Length ? padded[..length] : "";
    }

    public static int DecodeInt(string? str, int defaultInt) => CommonTools.ParseInt(DecodeString(str), defaultInt);

    static string NextFiller()
    {
        k = (k + 1) % Fillers.Length;
        return Fillers[k];
    }

    static string XORString(string text, int offsetBefore, int offsetAfter)
    {
        char[] units = text.ToCharArray();
        int position = 0;
        foreach (ref char unit in units.AsSpan())
        {
            if (unit >= UnitBound) continue;
            unit = (char)(((unit + offsetBefore) ^ Mask[position]) + offsetAfter);
            position = (position + 1) % Mask.Length;
        }
        return new string(units);
    }

    static int GetStringSum(string text) => text.Where(unit => unit < UnitBound).Sum(unit => unit) % SumModulus;

    static string IntToString(int number) => $"{(char)(number % 256)}{(char)(number / 256)}";

    static int StringToInt(string pair) => pair[0] + 256 * pair[1];
}

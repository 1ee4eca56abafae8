namespace Linxi.Game;

/// <summary>
/// Copies between the members of a <see cref="ProfileAdapter"/> and the fields of the profile in either direction, so that each
/// pair is listed once. A missing member changes nothing.
/// </summary>
readonly struct MemberCopy(bool isImport)
{
    /// <summary>The limit of imported numbers, low enough that later additions never overflow.</summary>
    const int MaxNumber = 1_000_000_000;

    public static int Hold(int number) => Math.Clamp(number, 0, MaxNumber);

    public void Flag(ref bool member, ref bool field)
    {
        if (isImport) field = member;
        else member = field;
    }

    public void Number(ref int member, ref int field, int most = MaxNumber)
    {
        if (isImport) field = Math.Clamp(member, 0, most);
        else member = field;
    }

    public void Number(ref int? member, ref int field)
    {
        if (!isImport) member = field;
        else if (member is { } number) field = Hold(number);
    }

    /// <summary>Copies an array of numbers. If the lengths differ, only as many are imported as both have.</summary>
    public void Numbers(ref int[] member, int[] field)
    {
        if (!isImport) member = [.. field];
        else
            for (int i = 0; i < Math.Min(member.Length, field.Length); i++)
                field[i] = Hold(member[i]);
    }
}

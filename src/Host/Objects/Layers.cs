namespace Linxi.Host;

/// <summary>A set of layers. Content writes it as "Scene|Default", "all" or "all but Scene|Water".</summary>
public readonly record struct LayerMask(int Bits)
{
    const string AllBut = "all but ";

    public static LayerMask All => new(~0);

    public static LayerMask Of(params ReadOnlySpan<string> names)
    {
        int bits = 0;
        foreach (string name in names)
            bits |= 1 << Layers.Named(name);
        return new(bits);
    }

    public static LayerMask Except(params ReadOnlySpan<string> names) => new(~Of(names).Bits);

    public static LayerMask Parse(string text) =>
        text == "all" ? All : text.StartsWith(AllBut) ? Except(Values.Items(text[AllBut.Length..])) : Of(Values.Items(text));

    public bool Has(int layer) => (Bits >> layer & 1) != 0;
}

/// <summary>The names of the 32 layers and their collision matrix, read from the file "Layers".</summary>
public static class Layers
{
    public const int Count = 32;
    static readonly Dictionary<string, int> numbers = new() { ["Default"] = 0 };
    static readonly LayerMask[] ignored = new LayerMask[Count];

    /// <summary>The number of a layer, which is given by its name or number.</summary>
    public static int Named(string name)
    {
        if (numbers.TryGetValue(name, out int layer) || int.TryParse(name, out layer) && layer is >= 0 and < Count) return layer;
        throw new FormatException($"a layer{Spelling.Hint(name, numbers.Keys)}");
    }

    /// <summary>Whether colliders on the two layers collide: always, unless one of them passes the other.</summary>
    public static bool Collide(int first, int second) => !ignored[first].Has(second) && !ignored[second].Has(first);

    internal static void Read()
    {
        if (Assets.Locate("Layers", ".xml") is not { } file) return;
        try
        {
            Read(file);
        }
        catch (Exception error)
        {
            file.ReportDamage(error);
            throw StartFailure.Damaged($"{file}");
        }
    }

    static void Read(ContentFile file)
    {
        var elements = file.ReadXml("Layers").Elements("Layer").ToList();
        var layers = elements.ConvertAll(element => file.Fill(new Entry(), element, except: "passes"));
        foreach (var layer in layers)
            numbers[layer.Name] = layer.Number;
        foreach (var (layer, element) in layers.Zip(elements))
        {
            if (element.Attribute("passes") is { } passes)
                file.Try(passes, () => ignored[layer.Number] = LayerMask.Parse(passes.Value));
        }
    }

    sealed class Entry
    {
        public string Name = "";
        public int Number = 0;
    }
}

/*
 * Turns the XML below a state into a tree of motions, checking names and numbers against the
 * machine's parameters. Read dispatches on the element name, and ReadBlend calls it again for each
 * inner element, so blends can nest. Mistakes go to the content file's report and come back as
 * null, which the enclosing blend skips. The parameters must be complete before reading starts,
 * since axes and curves are looked up in them.
 */
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>Reads the Clip, Blend and Pick elements of a machine file. A faulty one is reported and left out.</summary>
sealed class MotionReader(ContentFile file, IReadOnlyDictionary<string, ParameterInfo> parameters)
{
    const string PositionAttribute = "at";

    public Motion? Read(XElement element) => element.Name.LocalName switch
    {
        "Clip" => ReadClip(element),
        "Blend" or "Pick" => ReadBlend(element),
        _ => Fail<Motion>(element, $"{element.Name}: expected Clip, Blend or Pick"),
    };

    BlendTree? ReadBlend(XElement element)
    {
        string[] axes = file.Fill(new BlendElement(), element, PositionAttribute).By;
        // Both Float and Curve parameters can be axes. An unknown name gives null here and fails
        // like a Bool, so BlendTree can index its parameters without a check.
        if (axes.Length is not (1 or 2) || !axes.All(name => parameters.GetValueOrDefault(name)?.IsNumber == true))
            return Fail<BlendTree>(element, "by: expected one or two floats of this machine, such as \"Speed\" or \"X|Y\"");
        var children = new List<(Vector2, Motion)>();
        foreach (var inner in element.Elements())
        {
            // The position comes first, so an element without a valid one is reported for that
            // alone and its content isn't read.
            if (ReadPosition(inner, axes.Length) is { } position && Read(inner) is { } motion)
                children.Add((position, motion));
        }
        // BlendTree and NearestMotion both need at least one child: one divides by the sum of the
        // weights, the other starts from index 0.
        if (children.Count == 0) return Fail<BlendTree>(element, "expected something to play inside");
        return element.Name == "Pick" ? new NearestMotion(axes, [.. children]) : new BlendTree(axes, [.. children]);
    }

    Vector2? ReadPosition(XElement element, int dimensions)
    {
        // Stays empty if the attribute is missing or can't be parsed. That matches neither one nor
        // two dimensions, so the report below covers these cases too.
        float[] numbers = [];
        if (element.Attribute(PositionAttribute) is { } attributes)
            file.Try(attributes, () => numbers = Values.Numbers(attributes.Value));
        // With one parameter Y is 0, the same value that BlendTree gives the point it compares
        // with.
        if (numbers.Length == dimensions) return new Vector2(numbers[0], numbers.ElementAtOrDefault(1));
        file.Report(element, $"{PositionAttribute}: expected a number for each parameter of the blend");
        return null;
    }

    ClipMotion? ReadClip(XElement element)
    {
        var attributes = file.Fill(new ClipElement(), element, PositionAttribute);
        // "Person/Walk" is the animation "Walk" of the file "Clips/Person".
        int slash = attributes.Path.LastIndexOf('/');
        string name = attributes.Path[(slash + 1)..];
        // A path without a slash names no file, so the set is null and the clip is reported as
        // missing.
        var set = slash < 0 ? null : Assets.Locate<ClipSet>(attributes.Path[..slash], file)?.Need<ClipSet>();
        if (set?.Find(name) is not { } clip)
            return Fail<ClipMotion>(element, $"there is no clip \"{attributes.Path}\"{Spelling.Hint(name, set?.Names ?? [])}");

        var events = new List<ClipEvent>();
        var curves = new Dictionary<string, Curve>();
        foreach (var inner in element.Elements())
        {
            if (inner.Name == "Event") ReadEvent(inner, clip, events);
            else if (inner.Name == "Curve") ReadCurve(inner, curves);
            else file.Report(inner, $"{inner.Name}: expected Event or Curve");
        }
        // Events are sorted because playback adds them in array order within a cycle. The sort is
        // stable, so events at the same moment keep their order in the file.
        return new ClipMotion(clip)
        {
            Speed = attributes.Speed,
            Free = attributes.Free,
            Events = [.. events.OrderBy(clipEvent => clipEvent.At)],
            Curves = curves,
        };
    }

    void ReadEvent(XElement element, AnimationClip clip, List<ClipEvent> events)
    {
        var attributes = file.Fill(new EventElement(), element);
        // The tolerance admits times rounded up in the file, such as 1.0 for a clip of 0.9996
        // seconds; playback moves such an event to just before the end.
        if (attributes.At < 0 || attributes.At > clip.Length + 1e-3f)
            file.Report(element, $"at: expected a moment of the clip, from 0 to {clip.Length}");
        else
            events.Add(new ClipEvent(attributes.At, attributes.Call, attributes.Argument));
    }

    void ReadCurve(XElement element, Dictionary<string, Curve> curves)
    {
        var attributes = file.Fill(new CurveElement(), element);
        // Only Curve parameters are written back from the playing clips, so a curve for another
        // kind would have no effect.
        if (parameters.GetValueOrDefault(attributes.Name)?.Kind != ParameterKind.Curve)
            file.Report(element, $"name: expected a Curve of this machine{Spelling.Hint(attributes.Name, parameters.Keys)}");
        else
            curves[attributes.Name] = attributes.Keys;
    }

    T? Fail<T>(XElement element, string mistake) where T : Motion
    {
        file.Report(element, mistake);
        return null;
    }

    sealed class BlendElement
    {
        public string[] By = [];
    }

    sealed class ClipElement
    {
        public string Path = "";
        public float Speed = 1;
        public bool Free = false;
    }

    sealed class EventElement
    {
        public float At = 0;
        public string Call = "";
        public float? Value = null;
        public int? Number = null;
        public string? Text = null;

        /// <summary>
        /// The first one set wins, in the order Value, Number, Text; a Value of 0 counts as set.
        /// The casts keep a Number an int, which would otherwise be converted to float.
        /// </summary>
        public object? Argument => (object?)Value ?? (object?)Number ?? Text;
    }

    sealed class CurveElement
    {
        public string Name = "";
        public Curve Keys = new();
    }
}

/*
 * Builds the tree of motions that a state plays from the XML of a machine file. Read picks the
 * method for an element, and ReadBlend calls Read again for each element inside, so blends nest to
 * any depth. A motion that cannot be built is reported and comes back as null, and the enclosing
 * blend goes on without it; a blend left with no parts is itself a fault. A faulty event or curve
 * costs only itself, not its clip.
 */
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>Reads the Clip, Blend and Pick elements of a machine file. A faulty one is reported and left out.</summary>
sealed class MotionReader(ContentFile file, IReadOnlyDictionary<string, ParameterInfo> parameters)
{
    /// <summary>
    /// This attribute places a motion within the blend around it, so PlaceOf reads it there, and
    /// the classes for Clip and Blend have no field for it.
    /// </summary>
    const string Place = "at";

    public Motion? Read(XElement element) => element.Name.LocalName switch
    {
        "Clip" => ReadClip(element),
        "Blend" or "Pick" => ReadBlend(element),
        _ => Fault<Motion>(element, $"{element.Name}: expected Clip, Blend or Pick"),
    };

    BlendMotion? ReadBlend(XElement element)
    {
        string[] by = file.Fill(new BlendElement(), element, Place).By;
        // BlendMotion.Weigh looks these names up without a check and uses at most two, so unknown
        // or surplus names must be stopped here.
        if (by.Length is not (1 or 2) || !by.All(name => parameters.GetValueOrDefault(name)?.IsNumber == true))
            return Fault<BlendMotion>(element, "by: expected one or two floats of this machine, such as \"Speed\" or \"X|Y\"");
        var parts = new List<(Vector2, Motion)>();
        foreach (var inner in element.Elements())
        {
            // The place is checked first; without a valid one the element is not read, and
            // mistakes inside it are not reported.
            if (PlaceOf(inner, by.Length) is { } place && Read(inner) is { } motion)
                parts.Add((place, motion));
        }
        if (parts.Count == 0) return Fault<BlendMotion>(element, "expected something to play inside");
        return element.Name == "Pick" ? new PickMotion(by, [.. parts]) : new BlendMotion(by, [.. parts]);
    }

    Vector2? PlaceOf(XElement element, int axes)
    {
        // A missing attribute leaves this empty, so it fails the count below like a wrong number
        // of values.
        float[] numbers = [];
        if (element.Attribute(Place) is { } written)
            file.Try(written, () => numbers = Values.Numbers(written.Value));
        // With one axis the second coordinate is 0, the same value that BlendMotion.Weigh gives
        // its point.
        if (numbers.Length == axes) return new Vector2(numbers[0], numbers.ElementAtOrDefault(1));
        file.Report(element, $"{Place}: expected a number for each parameter of the blend");
        return null;
    }

    ClipMotion? ReadClip(XElement element)
    {
        var written = file.Fill(new ClipElement(), element, Place);
        // "Person/Walk" is the animation "Walk" of the file "Clips/Person".
        int slash = written.Path.LastIndexOf('/');
        // Without a slash the index is -1, so the name is the whole path; the set is then null and
        // the clip counts as missing.
        string name = written.Path[(slash + 1)..];
        var set = slash < 0 ? null : Assets.Near<ClipSet>(file, written.Path[..slash]);
        if (set?.Find(name) is not { } clip)
            return Fault<ClipMotion>(element, $"there is no clip \"{written.Path}\"{Spelling.Hint(name, set?.Names ?? [])}");

        var events = new List<ClipEvent>();
        var curves = new Dictionary<string, Curve>();
        foreach (var inner in element.Elements())
        {
            if (inner.Name == "Event") ReadEvent(inner, clip, events);
            else if (inner.Name == "Curve") ReadCurve(inner, curves);
            else file.Report(inner, $"{inner.Name}: expected Event or Curve");
        }
        // Events are sorted by time whatever their order in the file; those at the same moment
        // keep the file's order.
        return new ClipMotion(clip)
        {
            Speed = written.Speed,
            Free = written.Free,
            Events = [.. events.OrderBy(moment => moment.At)],
            Curves = curves,
        };
    }

    void ReadEvent(XElement element, AnimationClip clip, List<ClipEvent> events)
    {
        var written = file.Fill(new EventElement(), element);
        // The margin admits an end time that was rounded up, such as 1.334 in a clip of 1.3333 s.
        if (written.At < 0 || written.At > clip.Length + 1e-3f)
            file.Report(element, $"at: expected a moment of the clip, from 0 to {clip.Length}");
        else
            events.Add(new ClipEvent(written.At, written.Call, written.Argument));
    }

    void ReadCurve(XElement element, Dictionary<string, Curve> curves)
    {
        var written = file.Fill(new CurveElement(), element);
        // Animator.FeedCurves writes only to parameters of this kind. If a clip names the same
        // curve twice, the later one replaces the earlier.
        if (parameters.GetValueOrDefault(written.Name)?.Kind != ParameterKind.Curve)
            file.Report(element, $"name: expected a Curve of this machine{Spelling.Hint(written.Name, parameters.Keys)}");
        else
            curves[written.Name] = written.Keys;
    }

    /// <summary>
    /// Returns a null of the caller's type, so that a reading method can report and give up in one
    /// statement.
    /// </summary>
    T? Fault<T>(XElement element, string mistake) where T : Motion
    {
        file.Report(element, mistake);
        return null;
    }

    sealed class BlendElement
    {
        /// <summary>
        /// A blend that names no parameter keeps this empty array and fails the length check in
        /// ReadBlend.
        /// </summary>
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
        /// The first one present wins, in the order Value, Number, Text; a Value of 0 counts as
        /// present. The casts box each with its own type, so a Number of 3 arrives as an int, and
        /// with none given the argument is null.
        /// </summary>
        public object? Argument => (object?)Value ?? (object?)Number ?? Text;
    }

    sealed class CurveElement
    {
        public string Name = "";
        public Curve Keys = new();
    }
}

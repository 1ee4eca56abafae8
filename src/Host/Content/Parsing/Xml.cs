using System.Xml;
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>XML with line numbers, without DTDs and without anything from outside.</summary>
public static class Xml
{
    public static XElement Parse(string text)
    {
        var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };
        using var reader = XmlReader.Create(new StringReader(text), settings);
        return XElement.Load(reader, LoadOptions.SetLineInfo);
    }
}

namespace Linxi.Host;

/// <summary>
/// Reads <c>&lt;Material shader="effects/additive" _MainTex="Effects/Flash" _TintColor="#808080"/&gt;</c>: every other
/// attribute is a property of the shader: a colour, up to four numbers or the path of a texture.
/// </summary>
static class MaterialFile
{
    const string ShaderAttribute = "shader";

    public static Material Read(ContentFile file)
    {
        var element = file.ReadXml(nameof(Material));
        string shader = element.Attribute(ShaderAttribute)?.Value ?? throw new FormatException("a shader");
        var material = new Material(Values.Parse<Shader>(shader, file)) { Name = file.Name };
        foreach (var attribute in element.Attributes().Where(attribute => attribute.Name != ShaderAttribute))
        {
            string name = attribute.Name.LocalName;
            if (material.Has(name))
                file.Try(attribute, () => Set(material, name, attribute.Value, file));
            else
                file.Report(attribute, $"{shader} has no \"{name}\"{Spelling.Hint(name, material.Shader.Defaults.Keys)}");
        }
        return material;
    }

    static void Set(Material material, string name, string text, ContentFile file)
    {
        if (text.StartsWith('#')) material.SetColor(name, Color.Parse(text));
        else if (text.Any(char.IsLetter)) material.SetTexture(name, Values.Parse<Texture>(text, file));
        else material.SetVector(name, Shader.Splat(Values.Numbers(text)));
    }
}

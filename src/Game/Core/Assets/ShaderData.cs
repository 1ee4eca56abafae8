namespace Linxi.Game;

/// <summary>The shaders that code, rather than content, puts on things.</summary>
public static class ShaderData
{
    public static Shader GameWeaponShader => Shader.Find("lit/BRDFLit");

    public static Shader GameArmShader => GameWeaponShader;

    public static Shader XRayShader => Shader.Find("lit/xray");
}

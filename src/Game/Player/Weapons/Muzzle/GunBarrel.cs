namespace Linxi.Game;

/// <summary>One barrel of a weapon: its muzzle with the flash and the lights, and where its cases leave.</summary>
public sealed class GunBarrel
{
    const string MuzzleFlashNodeName = "muzzle", ShellNodeName = "shell";
    const float DefaultShellSpeed = 2;
    const float MuzzleFlashScale = 0.75f;

    readonly SceneObject? shellNode;
    readonly float shellSpeed = 1;

    /// <param name="tag">The tag of this barrel's nodes, on weapons with several barrels.</param>
    public GunBarrel(SceneObject weapon, MuzzleFlash? flash, string? tag = null)
    {
        SceneObject? Node(string name) => weapon.GetAllBelow<MeshRenderer>().Select(renderer => renderer.Owner)
            .Where(node => tag == null || node.Tag == tag)
            .LastOrDefault(node => node.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

        Muzzle = Node(MuzzleFlashNodeName) ?? weapon;
        Flash = flash;
        lightProj = new SceneObject("lightProjNode", Muzzle) { LocalRotation = AlongBarrel, Active = false };
        foreach (var light in Muzzle.GetAllBelow<Light>())
        {
            light.Owner.SetParent(lightProj, keepWorldPose: true);
            light.Owner.Active = true;
        }
        if (flash != null) Mount(flash.Owner, weapon.Layer);

        // The name of the node's first child is the ejection speed.
        shellNode = Node(ShellNodeName);
        if (shellNode?.Children is [var child, ..]) shellSpeed = Values.NumberOrNull(child.Name) ?? DefaultShellSpeed;
    }

    public SceneObject Muzzle { get; }
    public MuzzleFlash? Flash { get; }

    /// <summary>The parent of the lights that flash with each shot.</summary>
    public SceneObject lightProj { get; }

    // The muzzle's right axis points down the barrel.
    static Quaternion AlongBarrel => Quaternion.FromEuler(0, 90, 0);

    public void Eject(string template)
    {
        if (shellNode != null) GameWeaponShell.Show(shellNode, shellSpeed, template);
    }

    void Mount(SceneObject flash, int layer)
    {
        flash.SetParent(Muzzle, keepWorldPose: false);
        flash.SetLayerBelow(layer);
        flash.LocalPosition = Vector3.Zero;
        flash.LocalRotation = AlongBarrel;
        flash.LocalScale = new Vector3(MuzzleFlashScale);
    }
}

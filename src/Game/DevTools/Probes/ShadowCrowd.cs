namespace Linxi.Game;

/// <summary>Fills a square around its object with copies of its children, one kind after the other.</summary>
public sealed class ShadowCrowd : Component
{
    public int side = 10;
    public float spacing = 4;

    protected override void Created()
    {
        SceneObject[] kinds = [.. Owner.Children];
        for (int i = 0; i < side * side; i++)
        {
            var copy = kinds[i % kinds.Length].Copy(Owner);
            copy.LocalPosition = new Vector3(i % side - (side - 1) / 2f, 0, i / side - (side - 1) / 2f) * spacing;
            copy.Active = true;
        }
    }
}

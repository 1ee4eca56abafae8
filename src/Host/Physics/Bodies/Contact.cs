namespace Linxi.Host;

/// <summary>A touch as one side feels it: the normal points away from the other.</summary>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal);

/// <summary>On the object of a loose body, or of a collider that such a body meets.</summary>
public interface IContactListener
{
    void ContactBegan(Contact contact) { }

    void ContactStays(Contact contact) { }

    void ContactEnded(Contact contact) { }
}

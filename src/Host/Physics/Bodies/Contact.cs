namespace Linxi.Host;

/// <summary>A contact from one side's view: the normal points away from the other collider.</summary>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal);

/// <summary>Notified on the object of a rigid body, and of a collider that such a body touches.</summary>
public interface IContactListener
{
    void ContactBegan(Contact contact) { }

    void ContactStays(Contact contact) { }

    void ContactEnded(Contact contact) { }
}

namespace Halvex.Workshop;

public enum ContactPhase { Begins, Continues, Ends }

/// <summary>Follows what a disc touches in an arena.</summary>
public sealed class Contacts(Action<ContactPhase, Collider> report)
{
    List<Collider> now = [], before = [];

    public void Forget() => now.Clear();

    public void Update(Arena arena, SceneObject own, Vector2 centre, float radius)
    {
        (now, before) = (before, now);
        now.Clear();
        foreach (var other in arena.Colliders)
        {
            if (other.sceneObject != own && other.Touches(centre, radius))
                now.Add(other);
        }

        foreach (var other in now)
            report(before.Remove(other) ? ContactPhase.Continues : ContactPhase.Begins, other);
        foreach (var other in before)
            report(ContactPhase.Ends, other);
    }
}

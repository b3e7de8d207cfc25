using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Heroes who stand side by side across its width, with a shadow for each place that is still free.</summary>
public class HeroParade : Component
{
    const float WidestStep = 128, BreathPeriod = 0.26f;

    /// <summary>Bound from the document. Each stands in a parent of his own, which is his place.</summary>
    public Flipbook[] figures;

    public void Show(IReadOnlyList<Hero> heroes, int places)
    {
        places = Math.Min(figures.Length, Math.Max(places, heroes.Count));
        var step = Math.Min(WidestStep, sceneObject.size.X / Math.Max(1, places));
        foreach (var (index, figure) in figures.Index())
        {
            var (place, hero) = (figure.sceneObject.parent!, heroes.ElementAtOrDefault(index));
            (place.active, figure.sceneObject.active) = (index < places, index < heroes.Count);
            place.position.X = step * (index - (places - 1) / 2f);
            if (index < heroes.Count)
                figure.Play(Look.Idle(hero.InfoId, hero.useskin), BreathPeriod + 0.01f * index);
        }
    }
}

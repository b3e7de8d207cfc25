namespace Halvex.Engine;

/// <summary>Starts tweens. Each belongs to a scene object, goes on while that is hidden, and eases out unless told otherwise.</summary>
public static class Tweening
{
    static readonly Channel
        Position = Of<SceneObject>(it => new(it.position, 0, 0), (it, value) => it.position = value.AsVector2()),
        X = Number<SceneObject>(it => it.position.X, (it, value) => it.position.X = value),
        Y = Number<SceneObject>(it => it.position.Y, (it, value) => it.position.Y = value),
        Scale = Of<SceneObject>(it => new(it.scale, 0, 0), (it, value) => it.scale = value.AsVector2()),
        Rotation = Number<SceneObject>(it => it.rotation, (it, value) => it.rotation = value),
        Alpha = Number<SceneObject>(it => it.alpha, (it, value) => it.alpha = value),
        Tint = Of<Graphic>(it => AsVector(it.color), (it, value) => it.color = new(value.X, value.Y, value.Z, value.W)),
        Fill = Number<Image>(it => it.fillAmount, (it, value) => it.fillAmount = value),
        Share = Number<Action<float>>(_ => 0, (show, value) => show(value));

    extension(SceneObject it)
    {
        /// <summary>A tween of its own is under way.</summary>
        public bool IsTweened => World.Tweens.Holds(it);

        public Tween MoveTo(Vector2 position, float seconds) => World.Tweens.Start(it, it, Position, new(position, 0, 0), seconds);

        public Tween MoveXTo(float x, float seconds) => World.Tweens.Start(it, it, X, new(x), seconds);

        public Tween MoveYTo(float y, float seconds) => World.Tweens.Start(it, it, Y, new(y), seconds);

        public Tween ScaleTo(Vector2 scale, float seconds) => World.Tweens.Start(it, it, Scale, new(scale, 0, 0), seconds);

        public Tween ScaleTo(float scale, float seconds) => it.ScaleTo(new Vector2(scale), seconds);

        /// <summary>The angle may lie several turns away.</summary>
        public Tween TurnTo(float degrees, float seconds) => World.Tweens.Start(it, it, Rotation, new(degrees), seconds);

        public Tween FadeTo(float alpha, float seconds) => World.Tweens.Start(it, it, Alpha, new(alpha), seconds);

        /// <summary>Any other change: <paramref name="show"/> is given the share that is done, from 0 to 1.</summary>
        public Tween Animate(float seconds, Action<float> show) => World.Tweens.Start(it, show, Share, Vector4.One, seconds);

        /// <summary>From where it is through the points, at an even pace. <paramref name="reached"/> is told of each point that it leaves; 0 is the start.</summary>
        public Tween MoveAlong(IEnumerable<Vector2> path, float seconds, Action<int>? reached = null)
        {
            Vector2[] points = [it.position, .. path];
            var length = points.Zip(points.Skip(1), Vector2.Distance).Sum();
            var told = 0;
            return it.Animate(seconds, share =>
            {
                (it.position, var last) = PointAt(points, share * length);
                for (; told <= last; told++)
                    reached?.Invoke(told);
            }).Eased(Ease.Linear);
        }

        /// <summary>Stops all tweens of the object and of its graphics, without completion.</summary>
        public void KillTweens() => World.Tweens.Kill(it);
    }

    public static Tween TintTo(this Graphic it, Color color, float seconds) => World.Tweens.Start(it.sceneObject, it, Tint, AsVector(color), seconds);

    public static Tween FillTo(this Image it, float amount, float seconds) => World.Tweens.Start(it.sceneObject, it, Fill, new(amount), seconds);

    static (Vector2 Place, int LastPassed) PointAt(Vector2[] points, float distance)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var leg = Vector2.Distance(points[i - 1], points[i]);
            if (distance < leg)
                return (Vector2.Lerp(points[i - 1], points[i], distance / leg), i - 1);
            distance -= leg;
        }
        return (points[^1], points.Length - 1);
    }

    static Vector4 AsVector(Color color) => new(color.R, color.G, color.B, color.A);

    static Channel Of<T>(Func<T, Vector4> read, Action<T, Vector4> write) => new(it => read((T)it), (it, value) => write((T)it, value));

    static Channel Number<T>(Func<T, float> read, Action<T, float> write) => new(it => new(read((T)it)), (it, value) => write((T)it, value.X));
}

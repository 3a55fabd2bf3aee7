namespace SlimeFarm.Engine;

/// <summary>Place, turn and size of an object below its parent. Angles are degrees, counter-clockwise; y points up.</summary>
public sealed class Transform(SceneObject owner)
{
    Vector2 _localPosition;
    float _localRotation;
    Vector2 _localScale = Vector2.One;
    Matrix3x2 _world = Matrix3x2.Identity;
    bool _dirty = true;

    public SceneObject Object => owner;

    public Vector2 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            Invalidate();
        }
    }

    public float LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            Invalidate();
        }
    }

    /// <summary>A negative part mirrors; 0 is valid.</summary>
    public Vector2 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            Invalidate();
        }
    }

    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = owner.Parent == null ? value : owner.Parent.Transform.ToLocal(value);
    }

    public float WorldRotation => _localRotation + (owner.Parent?.Transform.WorldRotation ?? 0);

    public Vector2 WorldScale => _localScale * (owner.Parent?.Transform.WorldScale ?? Vector2.One);

    /// <summary>From this object's space to the world's.</summary>
    public Matrix3x2 World
    {
        get
        {
            if (!_dirty)
                return _world;
            _dirty = false;
            var local = Matrix3x2.CreateScale(_localScale);
            if (_localRotation != 0)
                local *= Matrix3x2.CreateRotation(_localRotation * (MathF.PI / 180));
            local.Translation = _localPosition;
            return _world = owner.Parent == null ? local : local * owner.Parent.Transform.World;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>The point as this object sees it; a size of 0 has no inside, so everything is its origin.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>Goes below another object and stands at its origin, upright and at full size.</summary>
    public void ResetUnder(SceneObject parent)
    {
        owner.SetParent(parent, keepWorldPose: false);
        LocalPosition = Vector2.Zero;
        LocalRotation = 0;
        LocalScale = Vector2.One;
    }

    internal void SetWorldPose(Vector2 position, float rotation, Vector2 scale)
    {
        Position = position;
        LocalRotation = rotation - (owner.Parent?.Transform.WorldRotation ?? 0);
        var outer = owner.Parent?.Transform.WorldScale ?? Vector2.One;
        LocalScale = new Vector2(outer.X == 0 ? 0 : scale.X / outer.X, outer.Y == 0 ? 0 : scale.Y / outer.Y);
    }

    internal void Invalidate()
    {
        if (_dirty)
            return; // everything below is dirty already
        _dirty = true;
        var children = owner.Children;
        for (var i = 0; i < children.Count; i++) // in every frame of every walk: an enumerator would be garbage
            children[i].Transform.Invalidate();
    }
}

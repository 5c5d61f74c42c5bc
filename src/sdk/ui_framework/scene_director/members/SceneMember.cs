using System.Reflection;

namespace Lexiglade.UiFramework;

/// <summary>Whether a message that no component takes is an error.</summary>
public enum SendMessageOptions { RequireReceiver, DontRequireReceiver }

/// <summary>Lays out a scene, popup or overlay of the director, and calls its methods by name.</summary>
public static class SceneMember
{
    public const string CameraName = "cam", CurtainName = "curtain";

    private const float CurtainSize = 1.2f;

    /// <summary>
    /// Adds the camera and the curtain, and returns the camera: the canvas on which to build the scene, popup or overlay.
    /// </summary>
    public static Canvas LayOutMember(this SceneObject member, int depth = 0)
    {
        var cam = member.Child(CameraName).Sized(View.ScreenSize.X, View.ScreenSize.Y).Add(new Canvas { Layer = depth });
        Hang(member.Child(CurtainName).Add(new HitArea { CoversWindow = true }).Owner, cam);
        return cam;
    }

    /// <summary>Calls the method of this name, public or not, on each component that has one with no parameter or a fitting one.</summary>
    public static void Send(
        this SceneObject member, string message, object? argument = null,
        SendMessageOptions options = SendMessageOptions.DontRequireReceiver)
    {
        bool received = false;
        foreach (var component in member.Components.ToArray())
        {
            if (component.IsDestroyed || MethodOf(component.GetType(), message, argument) is not { } method)
                continue;

            received = true;
            object?[] arguments = method.GetParameters().Length == 0 ? [] : [argument];
            Log.Guard(() => method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null));
        }

        if (!received && options == SendMessageOptions.RequireReceiver && member.Exists())
            Debugger.Error($"'{member.Name}' has no receiver for {message}.");
    }

    /// <summary>Puts the curtain in front of everything that the camera draws, and behind the next member.</summary>
    internal static void Hang(SceneObject curtain, Canvas cam)
    {
        var canvas = curtain.GetOrAdd<Canvas>();
        (canvas.Layer, canvas.Order) = (cam.Layer, int.MaxValue);
        curtain.Size = cam.Owner.Size * CurtainSize;
    }

    private static MethodInfo? MethodOf(Type? type, string name, object? argument)
    {
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

        // The name of an explicit interface implementation begins with the interface's name.
        return type?.GetMethods(Declared)
            .Where(method => method.Name.Split('.')[^1] == name && Takes(method.GetParameters(), argument))
            .MaxBy(method => method.GetParameters().Length) ?? (type == null ? null : MethodOf(type.BaseType, name, argument));
    }

    private static bool Takes(ParameterInfo[] parameters, object? argument) => parameters switch
    {
        [] => true,
        [var only] => argument == null ? !only.ParameterType.IsValueType : only.ParameterType.IsInstanceOfType(argument),
        _ => false,
    };
}

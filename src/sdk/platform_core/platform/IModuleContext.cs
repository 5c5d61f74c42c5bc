namespace Q7RPlatform.Core;

/// <summary>A module that the platform brings up. It may rely on every module registered before it.</summary>
public interface IModuleContext
{
    void Initialize();
}

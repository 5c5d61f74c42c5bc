namespace Q7RPlatform.Core;

/// <summary>A module that the platform initialises at start-up. It may use every module that is registered before it.</summary>
public interface IModuleContext
{
    void Initialize();
}

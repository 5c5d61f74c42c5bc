/*
 * Compares two accounts of the same wiring: the receive and send attributes found by reflection,
 * and the calls written in RuntimeGeneratedInitializer.cs, read as plain text. For each load stage
 * both become strings such as "Receiver.Member <- Provider", and the sorted lists must match. The
 * initializer is not run here, so its lines must keep the shapes that the pattern at the end
 * knows.
 */
extern alias Tool;

using System.Reflection;
using System.Text.RegularExpressions;
using Lexiglade.Shell;
using Q7RModule.Pangolin;
using Q7RModule.Pangolin.Generated;

namespace Lexiglade.Tests.PlatformCore;

/// <summary>The attributes on receivers and providers tell what the game must pass from one to the other at its start, and when.</summary>
public partial class CompositionRootTests
{
    private static readonly Type[] Types = [.. typeof(LexigladeApp).Assembly.GetTypes(), .. typeof(Debugger).Assembly.GetTypes()];

    [Theory]
    [InlineData(ReceiveInterfaceLoadType.Earliest, nameof(RuntimeGeneratedInitializer.SubsystemRegistration))]
    [InlineData(ReceiveInterfaceLoadType.AfterCodeLoad, nameof(RuntimeGeneratedInitializer.AfterAssembliesLoaded))]
    [InlineData(ReceiveInterfaceLoadType.BeforeSplash, nameof(RuntimeGeneratedInitializer.BeforeSplashScreen))]
    [InlineData(ReceiveInterfaceLoadType.BeforeFirstScene, nameof(RuntimeGeneratedInitializer.BeforeSceneLoad))]
    [InlineData(ReceiveInterfaceLoadType.AfterFirstScene, nameof(RuntimeGeneratedInitializer.AfterSceneLoad))]
    public void Each_receiver_gets_every_provider_of_its_type_at_its_stage(ReceiveInterfaceLoadType stage, string method)
    {
        // The wanted type is a property's own type or a method's first parameter. Providers match
        // by exact type, so a mark with a derived type makes no pair.
        var marked =
            from receiver in Types.SelectMany(type => type.GetMembers(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
            where receiver.GetCustomAttribute<AbstractReceiveInterfaceAttribute>()?.loadTypes.Contains(stage) == true
            let wanted = receiver is PropertyInfo property ? property.PropertyType : ((MethodInfo)receiver).GetParameters()[0].ParameterType
            from provider in Types
            where provider.GetCustomAttributes<SendInterfaceAttribute>().Any(mark => mark.desiredType == wanted)
            select $"{receiver.DeclaringType!.Name}.{receiver.Name} <- {provider.Name}";

        string root = File.ReadAllText(Path.Combine(Tool::Lexiglade.Content.Repository.Root, "src/game/shell/RuntimeGeneratedInitializer.cs"));
        // The body runs from the method's header to the next "public static"; a missing header
        // fails at index 1.
        string body = root.Split($"void {method}()")[1].Split("public static")[0];
        var handedOver = HandOver().Matches(body).Select(line => $"{line.Groups["receiver"]} <- {line.Groups["provider"]}");

        // Sorting ignores the order of the calls but keeps duplicates, so a provider handed over
        // twice fails.
        Assert.Equal(marked.Order(), handedOver.Order());
    }

    // "Receiver.Method(new Provider());", "Receiver.Property = new Provider();", or with "Provider.Instance".
    [GeneratedRegex(@"(?<receiver>\w+\.\w+)( = |\()(new )?([\w.]+\.)?(?<provider>\w+)(\(\)|\.Instance)\)?;")]
    private static partial Regex HandOver();
}

using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>Lets Skia look once at the processor: without that it draws as for the oldest ones.</summary>
static class SkiaStart
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Tests, Studio and the game all paint through this library, and nothing may be painted before.")]
    internal static void Begin() => SKGraphics.Init();
}

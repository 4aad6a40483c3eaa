using SDL;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>
/// Tries looks on an OpenGL context of its own and a spare processor, before they are drawn where they are seen. Drivers
/// keep what they have compiled, so the frames shown meanwhile need not wait for it.
/// </summary>
sealed unsafe class Understudy
{
    const int Side = 16; // pixels

    static readonly int Most = Math.Clamp(Environment.ProcessorCount - 1, 1, 3);
    static readonly List<Understudy> Hired = [];
    static readonly HashSet<(
        int Shader,
        int Detail,
        int Variant,
        DrawState State,
        int Attributes,
        string Textures
    )> Tried = [];
    static bool isRefused = OperatingSystem.IsMacOS(); // which lets only the main thread near a window

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GraphicsDevice device;
    Task trial = Task.CompletedTask;

    Understudy(SDL_Window* window, SDL_GLContextState* context, Quality quality)
    {
        this.window = window;
        this.context = context;
        device = new(name => SDL_GL_GetProcAddress(name)) { PixelSize = (Side, Side) };
        device.BeginFrame(target: null, quality);
    }

    public static bool AreBusy => Hired.Exists(each => !each.trial.IsCompleted);

    /// <summary>Has a new look tried, if the driver grants further contexts. False while all are busy: ask again in the next frame.</summary>
    public static bool Take(Mesh mesh, Material material, bool hasLamps)
    {
        int attributes = GpuMesh.AttributesOf(mesh);
        var key = (
            material.Shader.Id,
            material.Shader.Detail,
            material.Shader.Source.VariantFor(material, hasLamps),
            material.State,
            attributes,
            string.Join(',', TexturesOf(material).Select(slot => Scrap(slot.Texture)))
        );
        if (isRefused || Tried.Contains(key))
            return true;
        var idle = Hired.Find(each => each.trial.IsCompleted) ?? (Hired.Count < Most ? Hire() : null);
        if (idle is null)
            return isRefused;
        Tried.Add(key);
        var (figure, costume) = (Figure(attributes), Costume(material));
        idle.trial = Task.Run(() => idle.Try(figure, costume, hasLamps));
        return true;
    }

    /// <summary>Lets go of their windows, once they have finished.</summary>
    public static void DismissAll()
    {
        if (Hired.Count == 0)
            return;
        foreach (var each in Hired)
        {
            each.trial.Wait();
            SDL_GL_DestroyContext(each.context);
            SDL_DestroyWindow(each.window);
        }
        Hired.Clear();
        Task.Run(ProcessMemory.Trim); // compilers leave much behind in the heaps of their threads
    }

    static Understudy? Hire()
    {
        var shownIn = SDL_GL_GetCurrentWindow();
        var shown = SDL_GL_GetCurrentContext();
        var window = SDL_CreateWindow(
            "",
            Side,
            Side,
            SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OPENGL
        );
        var context = window == null ? null : SDL_GL_CreateContext(window);
        isRefused |= context == null;
        if (context != null)
            Hired.Add(new(window, context, Quality.Current));
        else
            SDL_DestroyWindow(window);
        SDL_GL_MakeCurrent(shownIn, shown);
        return isRefused ? null : Hired[^1];
    }

    void Try(Mesh mesh, Material material, bool hasLamps)
    {
        if (!SDL_GL_MakeCurrent(window, context))
        {
            isRefused = true;
            return;
        }
        try
        {
            device.Rehearse(mesh, material, hasLamps);
            device.FreeCopies();
            device.Finish();
        }
        catch (Exception fault) // the game can do without
        {
            isRefused = true;
            Log.Error(fault, nameof(Understudy));
        }
        SDL_GL_MakeCurrent(window, null);
    }

    static IEnumerable<(string Name, Texture Texture)> TexturesOf(Material material) =>
        material
            .Shader.Source.Values.Where(value => value.Kind == ShaderValue.Kinds.Sampler2D)
            .Select(value => (value.Name, material.GetTexture(value.Name) ?? value.DefaultTexture!));

    /// <summary>One triangle with the same kinds of data as a mesh.</summary>
    static Mesh Figure(int attributes)
    {
        int Count(int slot) => (attributes >> slot & 1) * 3;
        return new Mesh
        {
            Positions = new Vector3[3],
            Normals = new Vector3[Count(1)],
            Uvs = new Vector2[Count(2)],
            Colors = new Color[Count(3)],
            Tangents = new Vector4[Count(4)],
            SecondUvs = new Vector2[Count(5)],
            Indices = [0, 1, 2],
        };
    }

    /// <summary>A copy of a material that shares nothing on the graphics card with it.</summary>
    static Material Costume(Material material)
    {
        var copy = material.Clone();
        copy.State = material.State;
        copy.Shader = material.Shader.Copy();
        foreach (var (name, texture) in TexturesOf(material))
        {
            var (width, height, filter, wrap) = Scrap(texture);
            copy.Set(name, new Texture(width, height) { Filter = filter, Wrap = wrap });
        }
        return copy;
    }

    /// <summary>The smallest texture that drivers treat alike: some heed powers of two, and whether there are mipmaps.</summary>
    static (int Width, int Height, TextureFilter Filter, TextureWrap Wrap) Scrap(Texture texture)
    {
        static int Small(int size) =>
            size == 1 ? 1
            : int.IsPow2(size) ? 4
            : 3;
        return (Small(texture.Width), Small(texture.Height), texture.Filter, texture.Wrap);
    }
}

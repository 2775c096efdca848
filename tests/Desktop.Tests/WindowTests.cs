/*
 * Drives the desktop window with real SDL events and compares what reaches the game with what was
 * sent. Tests that need a screen first call OpenScreen, which starts Xvfb, keeps its display name
 * in a field and points SDL at it, so it has to come before the window is made. Start hands the
 * same name to the programs that play the part of the player. The other tests make a window that
 * isn't seen. Input arrives through ReadInput and takes effect in Tick, so the waiting tests
 * repeat such calls until the awaited state or a time limit is reached.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvane.Game.Engine.Config;
using Orvane.Headless;
using Orvane.Runtime;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Orvane.Desktop.Tests;

public sealed unsafe class WindowTests
{
    /// <summary>
    /// Name of the display, such as ":99", which OpenScreen fills in. xunit makes a new instance
    /// for each test, so no test inherits the screen of another. Start copies it into the
    /// environment of a new program, so a program that must find the screen can only start after
    /// OpenScreen.
    /// </summary>
    private string screen = "";

    /// <summary>In a real window, which fills a virtual screen, while another program moves the mouse and strikes the keys.</summary>
    [Fact]
    public void Whatever_the_player_does_while_the_game_is_busy_is_heard_in_its_order_and_where_it_was_done()
    {
        using Process xvfb = OpenScreen();
        using Window window = new("Orvane", 800, 600, TestServer.Shipped);
        Stage stage = new Bench(MemoryFiles.Blank()).Stage;
        using Process player = Start("xdotool", "-");
        // One list grows as commands are written, the other as the game notices them. Comparing
        // both at the end checks order, number and position at once.
        List<string> done = [], heard = [];
        for (int i = 0; i < 100; i++)
        {
            // Keeps within 800 by 600 and never repeats a place: y grows by 6 each round, while x
            // leaps in steps of 10. Round 1 gives (370, 6); round 3 gives 111 % 80 = 31, so (310,
            // 18).
            Vector2 at = new(i * 37 % 80 * 10, i * 6);
            // The move isn't listed as a deed of its own. If it were heard late, the next press
            // would carry the wrong pixel and the comparison would fail.
            player.StandardInput.WriteLine($"sleep 0.01 mousemove {at.X} {at.Y}");
            Do("mousedown 1", $"down {at}");
            Do("mouseup 1", $"up {at}");
            // X11 reports a turn of the wheel as button 5. It comes in rounds 0, 10, 20 and so on,
            // the key in rounds 5, 15, 25, so the two never share a round: 200 presses and
            // releases, 10 turns and 20 key strokes make 230 deeds.
            if (i % 10 == 0) Do("click 5", $"wheel {at}");
            if (i % 10 != 5) continue;
            Do("keydown a", "A down");
            Do("keyup a", "A up");
        }
        // Ends the script, so that xdotool exits once it has played everything, and the wait in
        // the loop below no longer holds it up.
        player.StandardInput.Close();

        bool wasDown = false;
        long start = Stopwatch.GetTimestamp();
        // The time limit turns a lost event into a failed comparison instead of an endless loop.
        while (heard.Count < done.Count && Stopwatch.GetElapsedTime(start) < TimeSpan.FromMinutes(1))
        {
            window.ReadInput(stage.Run);
            stage.Run.Tick(window.FrameSeconds);
            Pointer pointer = stage.Pointer;
            bool isDown = stage.Keyboard.IsDown(Key.A);
            // The order of these checks is the order in which deeds can meet in one frame. The
            // key's release or the wheel belongs to the round before, so it stands ahead of a
            // press; the key goes down only after a release, so that stands last.
            if (wasDown && !isDown) heard.Add("A up");
            if (pointer.Wheel != 0) heard.Add($"wheel {pointer.Pixel}");
            if (pointer.WasPressed()) heard.Add($"down {pointer.Pixel}");
            if (pointer.WasReleased()) heard.Add($"up {pointer.Pixel}");
            if (!wasDown && isDown) heard.Add("A down");
            wasDown = isDown;
            // Long enough for several clicks.
            player.WaitForExit(100);
        }
        Assert.Equal(done, heard);

        // Sends a command and notes what the game must report for it, so the two can't drift
        // apart.
        void Do(string command, string deed)
        {
            player.StandardInput.WriteLine(command);
            done.Add(deed);
        }
    }

    [Fact]
    public void The_game_hears_when_the_player_turns_to_another_window()
    {
        using Process xvfb = OpenScreen();
        using Window window = new("Orvane", 800, 600, TestServer.Shipped);
        Stage stage = new Bench(MemoryFiles.Blank()).Stage;
        Looker looker = stage.Create("looker").Add<Looker>();
        TextField field = stage.Create("field").Add<TextField>();
        field.Select();
        window.ReadInput(stage.Run);
        // This text is still being composed and was never typed to its end. The last assertion
        // finds it in the field all the same, so leaving the window must not throw it away.
        stage.Keyboard.Compose("Maud");
        // It opens above the game, and the mouse is over it.
        using Window other = new("Other", 800, 600, TestServer.Shipped);
        // The condition itself plays the frames: without ReadInput and Tick in it, the loss of
        // focus would never reach the component. It gives up after ten seconds.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            window.ReadInput(stage.Run);
            stage.Run.Tick(window.FrameSeconds);
            return looker.HasLeft;
        }, TimeSpan.FromSeconds(10)));
        // An input method begins anew when the player comes back.
        Assert.Equal("Maud", field.Value);
    }

    /// <summary>The letter A lies there where others have Q.</summary>
    [Fact]
    public void Who_writes_on_a_French_keyboard_selects_all_with_its_A()
    {
        using Process xvfb = OpenScreen();
        using Window window = new("Orvane", 800, 600, TestServer.Shipped);
        using Process french = Start("setxkbmap", "fr");
        // The layout must be in place before the window reads its keys and before xdotool looks up
        // which key writes an "a".
        french.WaitForExit();
        Stage stage = new Bench(MemoryFiles.Blank()).Stage;
        TextField field = stage.Create("field").Add<TextField>();
        field.Value = "Maud";
        field.Select();
        stage.Run.Tick(0);
        window.ReadInput(stage.Run);
        using Process player = Start("xdotool", "key", "End", "ctrl+a", "BackSpace");
        // End comes first and leaves the cursor behind the last letter, so BackSpace alone would
        // make "Mau". Only if ctrl+a has selected everything is the field empty. The wait also
        // asks for all keys to be up, so that no stroke is still under way.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            window.ReadInput(stage.Run);
            stage.Run.Tick(window.FrameSeconds);
            return field.Value != "Maud" && !stage.Keyboard.IsAnyDown;
        }, TimeSpan.FromSeconds(10)));
        // Key.Q means the place of the key, and that place writes "A" here. The digit's sign is
        // "1", although a French keyboard writes it only with Shift.
        Assert.Equal(("", "A", "1"), (field.Value, stage.Keyboard.SignOf!(Key.Q), stage.Keyboard.SignOf(Key.Digit1)));
    }

    [Fact]
    public void A_window_that_has_filled_the_screen_is_back_where_it_was()
    {
        using Process xvfb = OpenScreen();
        using Window window = new("Orvane", 640, 400, TestServer.Shipped);
        // The window just made has its GL context current, so SDL can name it without a handle
        // from Window. The position is set before the change of mode because it is what must come
        // back.
        SDL_SetWindowPosition(SDL_GL_GetCurrentWindow(), 30, 40);
        window.Display.Show(WindowMode.Borderless, 800, 600);
        Assert.Equal((WindowMode.Borderless, new(800, 600)), (window.Display.Mode, window.Display.Size));
        window.Display.Show(WindowMode.Windowed, 640, 400);
        int x, y;
        SDL_GetWindowPosition(SDL_GL_GetCurrentWindow(), &x, &y);
        Assert.Equal((WindowMode.Windowed, new(640, 400), 30, 40), (window.Display.Mode, window.Display.Size, x, y));
    }

    [Fact]
    public void The_system_too_can_have_the_window_fill_the_screen_and_undo_it()
    {
        using Window window = new("Orvane", 640, 400, TestServer.Shipped, isSeen: false);
        // Goes past Display.Show, as a window manager would. Mode must therefore follow the state
        // of the window and not the last call to Show.
        SDL_SetWindowFullscreen(SDL_GL_GetCurrentWindow(), true);
        Assert.Equal(WindowMode.Borderless, window.Display.Mode);
        // The second round starts from real full screen, so that leaving it by the system's hand
        // is covered as well.
        window.Display.Show(WindowMode.FullScreen, 800, 600);
        Assert.Equal(WindowMode.FullScreen, window.Display.Mode);
        SDL_SetWindowFullscreen(SDL_GL_GetCurrentWindow(), false);
        Assert.Equal(WindowMode.Windowed, window.Display.Mode);
    }

    /// <summary>The terminal says what was to be read.</summary>
    [Fact]
    public void A_question_that_nobody_can_see_keeps_no_host_waiting()
    {
        using Window window = new("Orvane", 640, 400, TestServer.Shipped, isSeen: false);
        using Ending ending = new();
        Stage stage = new Bench(TestServer.Shipped, typeof(Configuration).Assembly).Stage;
        // Whoever waited for an answer would hear this in the first frame.
        SDL_Event quit = new() { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        // Queued before the question is asked, so that an Ask which did play frames would come to
        // an end instead of hanging the test. SDL copies the event, so a local variable is enough.
        SDL_PushEvent(&quit);
        Assert.Null(Question.NoStart("The disk is full.", []).Ask(stage.Run, window, ending));
        // A null answer alone could also come from hearing the quit event; a clock still at zero
        // shows that no frame was played.
        Assert.Equal(0, stage.Clock.Frame);
    }

    /// <summary>As some drivers do while the computer sleeps.</summary>
    [Fact]
    public void What_the_driver_has_forgotten_is_soon_drawn_anew()
    {
        using Window window = new("Orvane", 640, 400, TestServer.Shipped, isSeen: false);
        Stage stage = new Bench(MemoryFiles.Blank()).Stage;
        window.Show(stage);
        // Loads a second set of GL functions, but for the same current context, so it sees the
        // framebuffers that the window has bound.
        GL gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        uint drawn = ReadPixel();
        // What is read from is the game's picture, and what is drawn to is the window.
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, (uint)gl.GetInteger(GetPName.ReadFramebufferBinding));
        gl.ClearColor(1, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        // Proves that the red has reached the picture. Without this, the last assertion would hold
        // even if nothing had been wiped.
        Assert.NotEqual(drawn, ReadPixel());
        // The stage isn't ticked in between, so no change in the game calls for a new picture; it
        // has to return within 300 calls by itself.
        for (int i = 0; i < 300; i++) window.Show(stage);
        Assert.Equal(drawn, ReadPixel());

        // Reads one pixel from the middle of 640 by 400, its four bytes packed into one number,
        // which is all that a comparison needs.
        uint ReadPixel()
        {
            uint pixel;
            gl.ReadPixels(320, 200, 1, 1, PixelFormat.Rgba, PixelType.UnsignedByte, &pixel);
            return pixel;
        }
    }

    /// <summary>Some systems then only ask for frames, and wait until the player lets go.</summary>
    [Fact]
    public void A_game_whose_window_is_held_plays_on_by_one_frame_after_the_other()
    {
        using Process xvfb = OpenScreen();
        using Window window = new("Orvane", 800, 600, TestServer.Shipped);
        Stage stage = new Bench(MemoryFiles.Blank()).Stage;
        // The callback counts its calls in the first, its present depth in the second and the
        // greatest depth in the third.
        int frames = 0, running = 0, most = 0;
        AskForFrame();
        SDL_AddEventWatch(&HoldWindow, 0);
        using Process player = Start("xdotool", "mousemove", "10", "10", "mousemove", "20", "20");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            window.ReadInput(stage.Run, () =>
            {
                frames++;
                most = Math.Max(most, ++running);
                // Asks for another frame while this one is being drawn, but only from the
                // outermost call. A window that answered at once would enter the callback again
                // and raise the depth to 2.
                if (running == 1) AskForFrame();
                window.Show(stage);
                running--;
            });
            return frames > 0;
        }, TimeSpan.FromSeconds(10)));
        // A watch belongs to the whole process and would otherwise go on asking for frames in
        // later tests.
        SDL_RemoveEventWatch(&HoldWindow, 0);
        Assert.Equal(1, most);
    }

    /// <summary>
    /// SDL calls this through a C function pointer, so it must be static and can't be called from
    /// C# by name. Pushing an event runs the watch again; the check for mouse motion ends that at
    /// once, because the pushed event is of another type.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool HoldWindow(nint nothing, SDL_Event* next)
    {
        if (next->Type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) AskForFrame();
        return true;
    }

    private static void AskForFrame()
    {
        SDL_Event exposed = new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } };
        SDL_PushEvent(&exposed);
    }

    /// <summary>As it does when a monitor is gone. Left alone, its library would end these tests.</summary>
    [Fact]
    public void What_the_screen_refuses_does_not_end_the_game()
    {
        using Process xvfb = OpenScreen();
        using Window window = new("Orvane", 800, 600, TestServer.Shipped);
        // A connection of the test's own to the same display. It must not be null, since Xlib
        // would crash on closing that.
        nint other = Connect(screen);
        Assert.NotEqual(0, other);
        // Xlib only buffers this request, so the refusal is heard when the connection is closed.
        // Its error handler serves the whole process, therefore the one in force for the window's
        // connection is asked here too. Nothing is asserted afterwards: that the process lives on
        // is the result.
        CloseWindow(other, 1);
        Disconnect(other);
    }

    [DllImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static extern nint Connect([MarshalAs(UnmanagedType.LPUTF8Str)] string screen);

    [DllImport("libX11.so.6", EntryPoint = "XDestroyWindow")]
    private static extern void CloseWindow(nint connection, nint unknown);

    /// <summary>Hears before what was refused.</summary>
    [DllImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static extern void Disconnect(nint connection);

    /// <summary>
    /// Call this before making a window, since SDL reads the driver and the display when its video
    /// starts. The caller declares the process first and so disposes it last, after the window has
    /// gone. Disposing doesn't end the program; the server leaves by itself with its last client.
    /// </summary>
    private Process OpenScreen()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere there are no virtual screens.");
        // It ends when nobody is there any more.
        Process xvfb = Start("Xvfb", "-displayfd", "1", "-screen", "0", "800x600x24", "-nolisten", "tcp", "-terminate");
        // Xvfb picks a free number and writes it to standard output when it is ready, so this line
        // both learns the name and waits for the server. A "99" becomes ":99".
        screen = $":{xvfb.StandardOutput.ReadLine()}";
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        // Sets the variable in the C environment, where native libraries look. On Unix, .NET's own
        // setter changes only a managed copy. The 1 replaces a value that is there already.
        SDL_setenv_unsafe("DISPLAY", screen, 1);
        // The desktop's own services would come and stay.
        SDL_setenv_unsafe("DBUS_SESSION_BUS_ADDRESS", "disabled:", 1);
        return xvfb;
    }

    /// <summary>
    /// Arguments go over as a list, so no shell quoting is needed. All three streams are
    /// redirected, since one test writes commands to a program and OpenScreen reads an answer.
    /// </summary>
    private Process Start(string program, params string[] arguments) => Process.Start(new ProcessStartInfo(program, arguments)
    {
        RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, Environment = { ["DISPLAY"] = screen },
    })!;

    private sealed class Looker : Component
    {
        public bool HasLeft { get; private set; }

        /// <summary>
        /// Follows the latest change, so it turns false again when the focus returns.
        /// </summary>
        protected override void OnFocus(bool focused) => HasLeft = !focused;
    }
}

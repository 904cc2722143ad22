using Calyra.Engine;

return WindowHost.Run(new WindowSettings("Calyra Solitaire"), new Store(), _ => { });

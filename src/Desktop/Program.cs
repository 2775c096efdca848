using Orvane.Desktop;
using Orvane.Runtime;

DiskFiles content = new(Path.Combine(AppContext.BaseDirectory, "content"));
DiskFiles data = new(Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Orvane"));
using Window window = new("Orvane", 1280, 720, content, data);

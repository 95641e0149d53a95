import "./prepare.mjs";

const { build, preview } = await import("vite");

console.log("Building the app…");
await build({ logLevel: "warn" });
const server = await preview();
server.printUrls();

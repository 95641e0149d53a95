/*
 * Builds the app, then serves it.
 */
import "./prepare.mjs";

/**
 * A static import would be resolved before prepare.mjs could install Vite.
 */
const { build, preview } = await import("vite");

console.log("Building the app…");
await build({ logLevel: "warn" });
try {
  const server = await preview();
  server.printUrls();
} catch (error) {
  const reason = String(error);
  if (!reason.includes("already in use")) throw error;
  console.error(`${reason}. Take another one: PORT=8080 npm start`);
  process.exit(1);
}

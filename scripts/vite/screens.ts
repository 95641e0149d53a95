import type { Plugin } from "vite";
import { writeScreens } from "../screens.mjs";

/** Keeps the record of components up to date while somebody works on them. */
export const screens = () =>
  ({
    name: "screens",
    apply: "serve",
    configureServer({ watcher }) {
      writeScreens();
      watcher.on("add", writeScreens).on("unlink", writeScreens);
    },
  }) satisfies Plugin;

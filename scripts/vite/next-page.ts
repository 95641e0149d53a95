import type { Plugin } from "vite";

/** Has the public page fetch the script that the signed-in page begins with: all the others wait for it. */
export const nextPage = (): Plugin => ({
  name: "next-page",
  transformIndexHtml(_, { bundle = {}, filename }) {
    const next = Object.values(bundle).find((file) => file.type === "chunk" && file.facadeModuleId?.endsWith("/home.html"));
    if (!next || !filename.endsWith("/index.html")) return;
    return [{ tag: "link", attrs: { rel: "prefetch", as: "script", crossorigin: true, href: `/${next.fileName}` }, injectTo: "head" }];
  },
});

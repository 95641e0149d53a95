import type { Plugin } from "vite";

/** Tells the public page which script the signed-in page begins with: all the others wait for it. `public.tsx` has it fetched. */
export const nextPage = (): Plugin => ({
  name: "next-page",
  transformIndexHtml(_, { bundle = {}, filename }) {
    const next = Object.values(bundle).find((file) => file.type === "chunk" && file.facadeModuleId?.endsWith("/home.html"));
    if (!next || !filename.endsWith("/index.html")) return;
    return [{ tag: "link", attrs: { id: "next-page", as: "script", crossorigin: true, href: `/${next.fileName}` }, injectTo: "head" }];
  },
});

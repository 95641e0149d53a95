import type { Plugin } from "vite";

/** Tells the sign-in page which script the signed-in page starts with, because all others wait for it. `public.tsx` loads it in advance. */
export const nextPage = (): Plugin => ({
  name: "next-page",
  transformIndexHtml(_, { bundle = {}, filename }) {
    const next = Object.values(bundle).find((file) => file.type === "chunk" && file.facadeModuleId?.endsWith("/home.html"));
    if (!next || !filename.endsWith("/index.html")) return;
    return [{ tag: "link", attrs: { id: "next-page", as: "script", crossorigin: true, href: `/${next.fileName}` }, injectTo: "head" }];
  },
});

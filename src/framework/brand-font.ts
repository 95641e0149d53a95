import type { BrandStyles } from "@/records/brands";

/** Loads a brand's own font into the page. Fails if another host serves it, or if it isn't a font. */
export async function loadFont({ "--base-font-url": address, "--base-font-family": family }: BrandStyles): Promise<void> {
  const { href, origin } = new URL(String(address), location.origin);
  if (origin !== location.origin) throw new Error("A font from another host.");
  document.fonts.add(await new FontFace(String(family), `url(${JSON.stringify(href)})`).load());
}

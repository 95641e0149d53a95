import type { BrandStyles } from "@/records/brands";

/** Lets the page write in a brand's own font. Only the bank's own host may serve it; what is no font fails. */
export async function loadFont({ "--base-font-url": address, "--base-font-family": family }: BrandStyles): Promise<void> {
  const { href, origin } = new URL(String(address), location.origin);
  if (origin !== location.origin) throw new Error("A font from another host.");
  document.fonts.add(await new FontFace(String(family), `url(${JSON.stringify(href)})`).load());
}

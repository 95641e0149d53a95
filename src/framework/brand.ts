import type { BrandStyles } from "@/records/brands";

/** A brand's style values, as the bank returns them. */
interface BrandAsset {
  brandId: string;
  /** The style values: a JSON object, encoded in Base64. */
  asset: string;
}

/** The brand that applies to the user. If `assetDTO` is missing, the app has its standard look. */
export interface CurrentBrand {
  assetDTO?: BrandAsset;
}

export const stylesOf = ({ asset }: BrandAsset): BrandStyles =>
  JSON.parse(new TextDecoder().decode(Uint8Array.from(atob(asset), (sign) => sign.charCodeAt(0))));

/**
 * The only address that a style value may contain: that of a brand's own picture. The browser would request any other with the user's
 * session.
 */
const picture = /^url\("\/[\w-]+\/v1\/brands\/[\w-]+\/images\/[\w-]+\.\w+"\)$/;
const hasAddress = (value: string | number) => /(url|image|image-set|src)\(|[\\@]/i.test(`${value}`);

/**
 * Converts a brand's style variables to CSS. Leaves out empty ones, which an element then inherits, and those with a forbidden address.
 * Numbers are in rem.
 */
export const cssOf = (styles: BrandStyles): Record<string, string> =>
  Object.fromEntries(
    Object.entries(styles).flatMap(([name, value]) => {
      if (!name.startsWith("--") || value == null || value === "") return [];
      if (hasAddress(value) && !picture.test(`${value}`)) return [];
      return [[name, typeof value === "number" ? `${value}rem` : value]];
    }),
  );

const standard: { brandId?: string; styles: BrandStyles } = { styles: {} };

/** The style values that the page uses now. */
export let worn: BrandStyles = {};

/** Resolves with the user's brand once the bank has returned it, or with the standard look if there is none or the request fails. */
export let currentBrand = Promise.resolve(standard);

/** How long the page waits for its brand before it appears without it, in ms. */
const patience = 2000;

/** Applies the user's brand to the page, which stays hidden until then, but for two seconds at most. */
export async function wear(answer: Promise<CurrentBrand>): Promise<void> {
  const reveal = () => document.getElementById("page")?.removeAttribute("aria-busy");
  const late = setTimeout(reveal, patience);
  currentBrand = answer
    .then(({ assetDTO }) => (assetDTO ? { brandId: assetDTO.brandId, styles: stylesOf(assetDTO) } : standard))
    .catch(() => standard);
  const { style } = document.documentElement;
  const { styles } = await currentBrand;
  for (const name of Object.keys(worn)) style.removeProperty(name);
  for (const [name, value] of Object.entries(cssOf(styles))) style.setProperty(name, value);
  worn = styles;
  clearTimeout(late);
  reveal();
  if (styles["--base-font-url"]) import("./brand-font").then(({ loadFont }) => loadFont(styles)).catch(() => {});
}

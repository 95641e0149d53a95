import type { BrandStyles } from "@/records/brands";

/** How the bank answers a brand's style values. */
interface BrandAsset {
  brandId: string;
  /** The record of style values, as Base64 text of its JSON. */
  asset: string;
}

/** Without an asset the standard look is in force. */
export interface CurrentBrand {
  assetDTO?: BrandAsset;
}

export const stylesOf = ({ asset }: BrandAsset): BrandStyles =>
  JSON.parse(new TextDecoder().decode(Uint8Array.from(atob(asset), (sign) => sign.charCodeAt(0))));

/** The only address that a style value may hold: that of a brand's own picture. Any other would be asked for in the user's name. */
const picture = /^url\("\/[\w-]+\/v1\/brands\/[\w-]+\/images\/[\w-]+\.\w+"\)$/;
const hasAddress = (value: string | number) => /(url|image|image-set|src)\(|[\\@]/i.test(`${value}`);

/** The values as an element takes them. What has none follows the elements around it. */
export const cssOf = (styles: BrandStyles): Record<string, string> =>
  Object.fromEntries(
    Object.entries(styles).flatMap(([name, value]) => {
      if (!name.startsWith("--") || value == null || value === "") return [];
      if (hasAddress(value) && !picture.test(`${value}`)) return [];
      return [[name, typeof value === "number" ? `${value}rem` : value]];
    }),
  );

const standard: { brandId?: string; styles: BrandStyles } = { styles: {} };

/** The values that the page wears now. */
export let worn: BrandStyles = {};

/** What the bank has for this user. Settles once it has said so. */
export let currentBrand = Promise.resolve(standard);

/** A page that has waited so long for its look is shown without it. */
const patience = 2000;

/** Gives the page the look that the bank has for its user, before anything of it is painted. */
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

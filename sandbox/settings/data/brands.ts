import type { Brand as AppBrand, BrandStyles } from "@/records/brands";
import type { MappedTarget } from "@/records/mapping-targets";
import { day } from "../../data/dates";
import type { User } from "../../data/users";
import { stored } from "../../server/state";
import { inForce } from "./mappings";

export interface Brand extends Omit<AppBrand, "active"> {
  styleAsset: BrandStyles;
  images: { name: string; content: ArrayBuffer };
}

/** An empty zip file. */
const noImages = { name: "images.zip", content: Uint8Array.from([80, 75, 5, 6, ...Array(18).fill(0)]).buffer };

export const brands = stored((): Brand[] => [
  {
    brandId: "1",
    brandName: "Harbour",
    brandDescription: "Deep blue, as on the bank's cards",
    availableForSelection: true,
    creationDate: day(-90),
    styleAsset: {
      "--base-color-primary": "rgb(24, 73, 143)",
      "--header-background": "rgb(15, 42, 82)",
      "--header-color": "rgb(255, 255, 255)",
      "--base-background-tertiary": "rgb(244, 247, 251)",
    },
    images: noImages,
  },
  {
    brandId: "2",
    brandName: "Evening",
    brandDescription: "Light on dark, for tired eyes",
    availableForSelection: true,
    creationDate: day(-30),
    styleAsset: {
      "--base-color-primary": "rgb(126, 200, 182)",
      "--base-color-danger": "rgb(255, 138, 128)",
      "--base-text-primary": "rgb(236, 240, 243)",
      "--base-text-secondary": "rgb(170, 182, 192)",
      "--base-background-primary": "rgb(30, 38, 46)",
      "--base-background-tertiary": "rgb(20, 26, 32)",
    },
    images: noImages,
  },
]);

/** The brand of the whole app. Empty if no brand was applied. */
export const deployed = stored((): { brandId?: string } => ({}));

/** The brands that users have chosen for themselves. */
export const ownBrands = stored(() => new Map<User, string>());

/** The brands that staff have assigned to users, parties and other targets. A target has one at most. */
export const brandMappings = stored((): (MappedTarget & { brandId: string })[] => []);

/**
 * The brand that a user sees: their own choice, otherwise the one assigned to them, otherwise that of the whole app. Undefined if there is
 * none.
 */
export function brandOf(user: User, unit?: string | null): Brand | undefined {
  const worn = ownBrands.get(user) ?? inForce(brandMappings, user, unit)?.brandId ?? deployed.brandId;
  return brands.find(({ brandId }) => brandId === worn);
}

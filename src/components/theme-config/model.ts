import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { stylesOf } from "@/framework/brand";
import { type Brand, type BrandStyles, fetchAllBrands } from "@/records/brands";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./theme-list/texts";

/** A brand in the designer. It has an ID if it's already stored at the bank. */
export interface Design extends Pick<Brand, "brandName" | "brandDescription" | "availableForSelection"> {
  brandId?: string;
  styleAsset: BrandStyles;
  /** The zip file, if a new one was chosen. */
  images?: File;
}

export const fetchAssets = async (brandId: string): Promise<BrandStyles> =>
  stylesOf(await fetchRecord("assetDTO", { url: "brands/{brandId}/asset?type=S" }, { brandId }));

export async function fetchDesign(brandId: string): Promise<Design | null> {
  const [themes, styleAsset] = await Promise.all([fetchAllBrands(), fetchAssets(brandId)]);
  const theme = themes.find((brand) => brand.brandId === brandId);
  return theme ? { ...theme, styleAsset } : null;
}

export const downloadImageAssets = (brandId: string): Promise<void> =>
  baseService.downloadFile({ url: "brands/{brandId}/asset?type=I" }, { brandId });

export const oneBrand = { url: "brands/{brandId}" } as const;

/** Sends a new or changed brand. Without a new zip file, the bank keeps the current images. */
export function saveBrand({ brandId, images, ...design }: Design): Promise<Answer> {
  const form = {
    brandName: design.brandName,
    brandDescription: design.brandDescription ?? "",
    availableForSelection: `${design.availableForSelection}`,
    styleAsset: textOf(design.styleAsset),
    imageAsset: images ?? undefined,
  };
  return brandId ? baseService.update({ ...oneBrand, form }, { brandId }) : baseService.uploadFile({ url: "brands", form });
}

/** Returns the style values as JSON, without empty ones. */
const textOf = (styles: BrandStyles) => JSON.stringify(styles, (_, value) => (value === null || value === "" ? undefined : value));

export const deleteBrand = (brandId: string): Promise<Answer> => baseService.remove(oneBrand, { brandId });

/** Returns the message for a change that awaits approval. Undefined if the change has already been made. */
export const waitsFor = (answer: Answer): string | undefined =>
  answer.getResponseStatus() === 202 ? confirmTexts.confirm.staticMessages.ADMIN.INITIATED : undefined;

/** Applies a brand to the whole application. */
export async function applyTheme(brandId: string): Promise<void> {
  const answer: Answer = await baseService.add({ url: "brands/{brandId}/deploy", data: brandId, contentType: "text/plain" }, { brandId });
  showMessages(null, [waitsFor(answer) ?? format(nls.deployed, { brandId })], "SUCCESS");
}

import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { stylesOf } from "@/framework/brand";
import { type Brand, type BrandStyles, fetchAllBrands } from "@/records/brands";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./theme-list/texts";

/** What is designed. A brand that the bank keeps already has its id. */
export interface Design extends Pick<Brand, "brandName" | "brandDescription" | "availableForSelection"> {
  brandId?: string;
  styleAsset: BrandStyles;
  /** The zip file, where a new one was chosen. */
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

/** Sends a new brand or a changed one. Without a new zip file the bank keeps the images that it has. */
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

/** What has no value isn't sent. */
const textOf = (styles: BrandStyles) => JSON.stringify(styles, (_, value) => (value === null || value === "" ? undefined : value));

export const deleteBrand = (brandId: string): Promise<Answer> => baseService.remove(oneBrand, { brandId });

/** What to say of a change that waits for its approver; nothing of one that was made. */
export const waitsFor = (answer: Answer): string | undefined =>
  answer.getResponseStatus() === 202 ? confirmTexts.confirm.staticMessages.ADMIN.INITIATED : undefined;

/** Makes a brand that of the whole application, and says what became of it. */
export async function applyTheme(brandId: string): Promise<void> {
  const answer: Answer = await baseService.add({ url: "brands/{brandId}/deploy", data: brandId, contentType: "text/plain" }, { brandId });
  showMessages(null, [waitsFor(answer) ?? format(nls.deployed, { brandId })], "SUCCESS");
}

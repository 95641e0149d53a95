/*
 * Answers the requests about brands: users fetch and choose a look, browsers load logos, and
 * administrators maintain the brands, their mappings and the deployed one. Sent styles are parsed
 * and checked before they are stored, and an uploaded zip file is kept whole, so that single logos
 * are taken out of it when they are requested. A brand's ID is also held by the deployed brand,
 * the mappings and the users' own choices, so deleting a brand has to clear all three.
 */
import { unreadableColours } from "@/records/brand-colours";
import type { BrandStyles } from "@/records/brands";
import type { MappedTarget, MappingType } from "@/records/mapping-targets";
import { day } from "../data/dates";
import { digits } from "../server/digits";
import { file } from "../server/document";
import { discard, findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, own, post, put, remove, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { fileIn } from "../server/zip";
import { type Brand, brandMappings, brandOf, brands, deployed, ownBrands } from "./data/brands";
import { checkTarget, targetFields } from "./data/mappings";

/**
 * Creating and updating share these fields. Each route adds the zip file itself, because it's
 * required for a new brand but optional in an update.
 */
const takes = {
  brandName: "text",
  "brandDescription?": "text",
  availableForSelection: oneOf("true", "false"),
  /** The style values as JSON. */
  styleAsset: "text",
} as const;

/**
 * The styles travel as Base64 of their JSON text, so an empty record is sent as "e30=".
 */
const assetOf = ({ brandId }: Brand, styles: BrandStyles) => ({
  assetDTO: { brandId, asset: Buffer.from(JSON.stringify(styles)).toString("base64") },
});

/** The names and types of the logos that a brand's zip file can contain. If there are several, the first one is used. */
const logos = { "logo.svg": "image/svg+xml", "logo.png": "image/png" };

/** A brand's styles as users get them. If the brand has a logo, they contain its address. */
function lookOf(brand: Brand) {
  // The order of the keys in `logos` decides: with both files in the zip, the SVG is used. Without
  // either, `logo` is undefined and the styles stay as they are.
  const logo = Object.keys(logos).find((name) => fileIn(brand.images.content, name));
  const address = `/pern/v1/brands/${brand.brandId}/images/${logo}`;
  // The spread makes a new object, so the address never gets into the stored styles. The two logo
  // values come last and replace stored ones of the same name.
  return assetOf(brand, logo ? { ...brand.styleAsset, "--header-logo": `url("${address}")`, "--header-logo-size": 2 } : brand.styleAsset);
}

function stylesIn(text: string): BrandStyles {
  let styles: BrandStyles;
  try {
    styles = JSON.parse(text);
  } catch {
    return refuse("PERN_BRD_0001", "The style values are no record.");
  }
  // A name needs two leading hyphens and then letters, digits, underscores or hyphens:
  // "--header-logo" passes, "color" doesn't. Nested objects, booleans and null are refused as
  // values.
  for (const [name, value] of Object.entries(styles))
    if (!/^--[\w-]+$/.test(name) || !["string", "number"].includes(typeof value))
      refuse("PERN_BRD_0002", say`${name} is no style variable.`);
  const pair = unreadableColours(styles);
  if (pair) refuse("PERN_BRD_0003", say`The color ${pair.text} can't be read on ${pair.ground}.`);
  return styles;
}

async function imagesIn(sent: File): Promise<Brand["images"]> {
  const content = await sent.arrayBuffer();
  // Zip files start with the letters PK. Only these two bytes are read here, through a view that
  // doesn't copy the upload.
  if (Buffer.from(content, 0, 2).toString() !== "PK") refuse("PERN_BRD_0004", "Please put the images in a zip file.");
  return { name: sent.name, content };
}

/**
 * Has no ID, creation date or images, so that an update with `Object.assign` keeps the stored
 * ones. The styles are checked here, which means that this can refuse the request.
 */
const recordIn = ({ brandName, brandDescription, availableForSelection, styleAsset }: Shaped<typeof takes>) => ({
  brandName,
  brandDescription,
  availableForSelection: availableForSelection === "true",
  styleAsset: stylesIn(styleAsset),
});

/** The brands that users can choose. */
const offered = () => brands.filter(({ availableForSelection }) => availableForSelection);

/**
 * Leaves out the styles and the zip file, which have their own addresses. Whether a brand is
 * active isn't stored with it but follows from the deployed ID.
 */
const listed = ({ styleAsset, images, ...brand }: Brand) => ({ ...brand, active: brand.brandId === deployed.brandId });

const mappingOf = ({ mappedType, mappedValue }: MappedTarget) =>
  brandMappings.find((mapping) => mapping.mappedType === mappedType && mapping.mappedValue === mappedValue);

/**
 * Changes the shared array in place and tells whether there was a mapping. Creating a mapping
 * ignores the answer, while deleting one turns false into a 404.
 */
function unmap(target: MappedTarget): boolean {
  const mapping = mappingOf(target);
  if (mapping) brandMappings.splice(brandMappings.indexOf(mapping), 1);
  return !!mapping;
}

const find = (brandId: string) => findOrRefuse(brands, brandId, "brandId");

export default own([
  get("me/brand", ({ user, headers }) => {
    const brand = brandOf(user, headers.get("X-Target-Unit"));
    // Having no brand is a normal case here, so the answer is an empty object and not a refusal.
    return brand ? lookOf(brand) : {};
  }),
  get("brands/user", () => ({
    brandDTOs: offered().map((brand) => pick(brand, "brandId", "brandName", "brandDescription", "availableForSelection")),
  })),
  get("brands/user/{brandId}", ({ brandId }) => lookOf(findOrRefuse(offered(), brandId, "brandId"))),
  post("brands/user/mapping", { brandId: "text" }, ({ user, body }) => {
    // The search covers only the offered brands, so a user can't choose one that isn't available
    // for selection. A new choice replaces the previous one.
    ownBrands.set(user, findOrRefuse(offered(), body.brandId, "brandId").brandId);
  }),
  remove("brands/user/mapping", ({ user }) => {
    ownBrands.delete(user);
  }),

  by(
    "anyone", // browsers load images without a token
    get("brands/{brandId}/images/{name}", ({ brandId, name }) => {
      // The content type comes from the table of logos, not from the zip file.
      const type = logos[name as keyof typeof logos] ?? refuse("PERN_COM_0404", say`There is no image ${name}.`, 404);
      const content = fileIn(find(brandId).images.content, name) ?? refuse("PERN_COM_0404", say`There is no image ${name}.`, 404);
      // An SVG can contain scripts. If it's opened as a page of its own, this policy keeps it from
      // running them or loading anything, while its inline styles still work.
      return new Response(new Uint8Array(content), {
        headers: { "Content-Type": type, "Content-Security-Policy": "default-src 'none'; style-src 'unsafe-inline'" },
      });
    }),
  ),

  by(
    ["ADMIN"],
    [
      get("brands", () => ({ brandDTOs: brands.map(listed) })),
      get("brands/{brandId}/asset?type=S", ({ brandId }) => assetOf(find(brandId), find(brandId).styleAsset)),
      get("brands/{brandId}/asset?type=I", ({ brandId }) => {
        const { name, content } = find(brandId).images;
        return file(name, "application/zip", content);
      }),
      task(
        "BR_M_CBR",
        "Create New Brand",
        post("brands", { ...takes, imageAsset: "file" }, async ({ body }) => {
          // The record and the images are complete before `push` runs, so refused styles or a
          // refused file leave the list unchanged.
          brands.push({ brandId: digits(4), creationDate: day(0), ...recordIn(body), images: await imagesIn(body.imageAsset) });
        }),
      ),
      task(
        "BR_M_UBR",
        "Update Brand",
        put("brands/{brandId}", { ...takes, "imageAsset?": "file" }, async ({ brandId, body }) => {
          // Without a new file this is undefined, which `Object.assign` skips, so the stored zip
          // file stays. The file is read before the brand is looked up, so nothing else can run
          // between the lookup and the change.
          const images = body.imageAsset && { images: await imagesIn(body.imageAsset) };
          Object.assign(find(brandId), recordIn(body), images);
        }),
      ),
      task(
        "BR_M_DBR",
        "Delete Brand",
        remove("brands/{brandId}", ({ brandId }) => {
          discard(brands, brandId, "brandId");
          if (deployed.brandId === brandId) deployed.brandId = undefined;
          // `filter` returns a new array, so `unmap` can shorten `brandMappings` during the loop.
          for (const mapping of brandMappings.filter((mapping) => mapping.brandId === brandId)) unmap(mapping);
          // A Map allows its current entry to be deleted while it's being iterated.
          for (const [user, own] of ownBrands) if (own === brandId) ownBrands.delete(user);
        }),
      ),
      get("brands/mapping?mappingType={mappingType}", ({ mappingType }) => ({
        brandMappingDTOs: brandMappings.filter(({ mappedType }) => mappedType === mappingType),
      })),
      task(
        "BR_M_CMP",
        "Create Brand Mapping",
        post("brands/mapping", { brandId: "text", ...targetFields }, ({ body }) => {
          // The brand and the target are checked before the old mapping is removed, so a request
          // that is refused here doesn't lose it.
          find(body.brandId);
          checkTarget(body);
          // A target has one brand at most, so mapping it to another brand replaces the mapping.
          unmap(body);
          brandMappings.push(body);
        }),
      ),
      task(
        "BR_M_DMP",
        "Delete Brand Mapping",
        remove("brands/mapping?mappingType={mappedType}&mappingValue={mappedValue}", ({ mappedType, mappedValue }) => {
          // The type from the address isn't checked separately: an unknown one matches no mapping
          // and ends in the same 404.
          if (!unmap({ mappedType: mappedType as MappingType, mappedValue })) refuse("PERN_BRD_0005", "Nothing is mapped to this.", 404);
        }),
      ),
      task(
        "BR_M_DEP",
        "Apply Brand",
        post("brands/{brandId}/deploy", "any", ({ brandId }) => {
          deployed.brandId = find(brandId).brandId;
        }),
        { single: true },
      ),
    ],
  ),
]);

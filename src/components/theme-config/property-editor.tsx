import type { ReactNode } from "react";
import type { RecentColours } from "@/framework/elements/api/fields/color-picker";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import type { BrandStyles } from "@/records/brands";

export interface EditorParams {
  /** The brand's values by style variable, which every editor of a designer works on. The sample page follows them. */
  qumaVariables: BrandStyles;
  /** What the value is for, where the editor has only one. */
  label?: string;
  /** The values are only shown. */
  readOnly?: boolean;
  /** The colours used lately, for all editors of a designer. */
  selectedColors?: RecentColours;
}

/** Edits some style values of one kind of element. It is given the names of their variables. */
export const propertyEditor = <Names extends object>(
  fields: (names: Names, params: EditorParams) => ReactNode,
): Screen<EditorParams, Names> =>
  screen(
    ({ params, rootModel }: ComponentParams<EditorParams, Names>) => ({ params, names: rootModel }),
    ({ params, names }) => fields(names, params),
  );

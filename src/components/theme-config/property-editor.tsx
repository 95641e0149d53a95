import type { ReactNode } from "react";
import type { RecentColours } from "@/framework/elements/api/fields/color-picker";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import type { BrandStyles } from "@/records/brands";

export interface EditorParams {
  /** The brand's values by style variable. All editors and the sample page share this record. */
  qumaVariables: BrandStyles;
  /** The label of the value, if the editor has only one. */
  label?: string;
  /** True if the values can't be changed. */
  readOnly?: boolean;
  /** The colours that were used last. All editors share them. */
  selectedColors?: RecentColours;
}

/** Creates the editor for some style values of one kind of element. `fields` receives the names of their variables. */
export const propertyEditor = <Names extends object>(
  fields: (names: Names, params: EditorParams) => ReactNode,
): Screen<EditorParams, Names> =>
  screen(
    ({ params, rootModel }: ComponentParams<EditorParams, Names>) => ({ params, names: rootModel }),
    ({ params, names }) => fields(names, params),
  );

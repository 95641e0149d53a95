/*
 * Offers yes and no as options for "Y" and "N".
 */
import { nls as generic } from "@/resources/nls/generic";

export const yesNo = [
  { value: "Y", label: generic.common.yes },
  { value: "N", label: generic.common.no },
];

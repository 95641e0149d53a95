/*
 * Pairs the stored codes of an access point's type and status with labels.
 */
import { nls } from "../access-point.texts";

const texts = nls.accessPoint;

export const types = [
  { value: "INT", label: texts.internal },
  { value: "EXT", label: texts.external },
] as const;

export const statuses = [
  { value: "Y", label: texts.enabled },
  { value: "N", label: texts.disabled },
] as const;

import { format } from "@/base-models/formatters";

interface Texts {
  outside: string;
  below: string;
  above: string;
}

type Limit = number | string | null | undefined;

/** Returns a message if a value is outside its limits, either of which may be missing. `shown` writes a limit for the user. */
export function outsideLimits<T extends Limit>(
  value: NonNullable<T>,
  min: T,
  max: T,
  texts: Texts,
  shown: (limit: NonNullable<T>) => string = String,
) {
  const low = min != null && value < min;
  const high = max != null && value > max;
  if (!low && !high) return;
  const text = min != null && max != null ? texts.outside : low ? texts.below : texts.above;
  return format(text, { min: min != null && shown(min), max: max != null && shown(max) });
}

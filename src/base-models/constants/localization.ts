import type { Rule } from "@/base-models/validations/rule";

/** The active market: the name of its folder below `lzn/`, and what it overrides besides components. */
export interface Localization {
  name: string;
  data: { format?: Record<string, string>; dataType?: Record<string, string>; validations?: Record<string, Rule[]> };
}

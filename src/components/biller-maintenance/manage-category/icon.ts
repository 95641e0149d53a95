import type { BillerCategory } from "@/records/billers";

/** Returns the address of a category's icon. Undefined if it has none. */
export const iconOf = ({ logo }: BillerCategory): string | undefined => (logo?.value ? `data:image/gif;base64,${logo.value}` : undefined);

import type { BillerCategory } from "@/records/billers";

/** The address by which a category's icon is shown. */
export const iconOf = ({ logo }: BillerCategory): string | undefined => (logo?.value ? `data:image/gif;base64,${logo.value}` : undefined);

import type { ListedCategory } from "../categories";

/** The address by which a category's icon is shown. */
export const iconOf = ({ logo }: ListedCategory): string | undefined => (logo?.value ? `data:image/gif;base64,${logo.value}` : undefined);

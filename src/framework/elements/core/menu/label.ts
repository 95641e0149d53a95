import { nls } from "@/resources/nls/menu";
import type { MenuItem } from "./menu-item";

const labels: Record<string, string> = nls.menu.groups;

/** Returns an entry's label. It's in a file of its own, as the sandbox bank reads the entries without the labels. */
export const entryLabel = ({ name }: Pick<MenuItem, "name">): string => labels[name] ?? name;

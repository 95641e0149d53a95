import { nls } from "@/resources/nls/menu";
import type { MenuItem } from "./menu-item";

const labels: Record<string, string> = nls.menu.groups;

/** Apart from the entries, which the sandbox bank reads, too. */
export const entryLabel = ({ name }: Pick<MenuItem, "name">): string => labels[name] ?? name;

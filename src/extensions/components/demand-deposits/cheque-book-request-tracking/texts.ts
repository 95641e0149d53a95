import { bundle } from "@/resources/bundle";
import { nls as inquiry } from "@/resources/nls/cheque-status-inquiry";
import { nls as menu } from "@/resources/nls/menu";

export const nls = bundle("cheque-book-request-tracking", { ...inquiry, header: menu.menu.groups["cheque-book-request-tracking"] });

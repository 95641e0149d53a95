import { nls as inquiry } from "@/components/demand-deposits/cheque-status-inquiry/texts";
import { bundle } from "@/resources/bundle";
import { nls as menu } from "@/resources/nls/menu";

export const nls = bundle("cheque-book-request-tracking", { ...inquiry, header: menu.menu.groups["cheque-book-request-tracking"] });

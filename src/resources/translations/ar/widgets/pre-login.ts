import type { nls as banner } from "@/components/widgets/pre-login/page-banner/texts";
import type { nls as title } from "@/components/widgets/pre-login/product-home/texts";
import type { nls as alpha } from "@/lzn/alpha/components/widgets/pre-login/page-banner/texts";
import type { Translation } from "@/resources/bundle";
import { translations as home } from "../home";

/** A market's home reads texts of the catalogue before that is shown. */
export const translations = () => ({
  ...home(),
  "public-home": { homePageTitle: "مرحبًا بك في {bank}" } satisfies Translation<typeof title>,
  "page-banner-alpha": { assurance: "أمانك المالي مضمون." } satisfies Translation<typeof alpha>,
  "page-banner": {
    banking: "مصرفية استثنائية",
    assurance: "نصائح لاستخدام آمن للخدمات المصرفية عبر الإنترنت",
    login: "تسجيل الدخول",
  } satisfies Translation<typeof banner>,
});

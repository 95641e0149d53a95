import type { nls as banner } from "@/components/widgets/pre-login/page-banner/texts";
import type { nls as home } from "@/components/widgets/pre-login/product-home/texts";
import type { Translation } from "@/framework/nls";

export const translations = () => ({
  "public-home": { homePageTitle: "مرحبًا بك في {bank}" } satisfies Translation<typeof home>,
  "page-banner": {
    banking: "مصرفية استثنائية",
    assurance: "نصائح لاستخدام آمن للخدمات المصرفية عبر الإنترنت",
    login: "تسجيل الدخول",
  } satisfies Translation<typeof banner>,
});

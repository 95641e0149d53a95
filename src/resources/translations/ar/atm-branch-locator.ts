/*
 * Arabic texts for the branch and ATM locator and for its map. Each section is checked with
 * "satisfies" against the type of the bundle it translates. The imports are type-only, so loading
 * this translation doesn't load those bundles.
 */
import type { nls as locator } from "@/components/atm-branch-locator/locator/texts";
import type { Translation } from "@/resources/bundle";
import type { nls as map } from "@/resources/nls/map";

/**
 * Names in braces, such as {nearbycount} and {selectedCritera}, are identifiers and keep their
 * exact spelling. locationNotFound mentions secure pages because browsers offer geolocation only
 * there.
 */
export const translations = () => ({
  locator: {
    locator: "مواقع الصرافات والفروع",
    branch: "فرع",
    atm: "صراف آلي",
    findATMBranch: "ابحث عن صراف آلي أو فرع",
    viewDetails: "عرض التفاصيل",
    count: "{filter}: {nearbycount} في هذه المنطقة",
    hideDetails: "إخفاء التفاصيل",
    getDirection: "الاتجاهات",
    nearestLocation: "عرض أقرب الصرافات والفروع",
    searchPlaceholder: "ابحث في مواقع الصرافات والفروع",
    services: "الخدمات",
    phoneno: "رقم الهاتف",
    workDays: "أيام العمل",
    workTimings: "ساعات العمل",
    more: "معلومات مفيدة",
    noRecord: "لا توجد نتائج: {selectedCritera}",
    refineSearch: "تصفية حسب الخدمات",
    locationNotFound: "تعذر تحديد الموقع الحالي، إذ لا يُسمح بذلك إلا في الصفحات الآمنة.",
  } satisfies Translation<typeof locator>,

  map: {
    map: "الخريطة",
    resizeCircle: "اسحب لتغيير حجم الدائرة!",
    zoomIn: "تكبير",
    zoomOut: "تصغير",
    search: "ابحث عن مكان",
    noPlace: "لا يوجد مكان بهذا الاسم.",
  } satisfies Translation<typeof map>,
});

/*
 * Builds the Arabic texts for the dashboard's promotions, offers, payment shortcuts and service
 * advisors. Values arrive at two times: the bank's name is put into the advisors' info text when
 * the function runs, while places in braces, such as {imageName}, stay in the result to be filled
 * later.
 */
import type { bank } from "@/resources/bank";

export const translations = ({ name }: typeof bank) => ({
  advertisements: {
    label: "من بنكك",
    promo1: "بنكك في جيبك. نزّل التطبيق وادفع بمسح الرمز.",
    promo2: "احتفظ بالرموز لنفسك. لا نطلبها منك أبدًا.",
    promo3: "هل ستسافر إلى الخارج؟ فعّل بطاقتك قبل السفر.",
  },
  "dashboard-payments": {
    payments: { name: "المدفوعات", description: "أجرِ مدفوعاتك", featureText: "تحويل الأموال، دفع الفواتير..." },
    pfm: { name: "إدارة الشؤون المالية الشخصية", description: "الإدارة المالية", featureText: "الأهداف، تحليل الإنفاق..." },
    moreOptions: "خيارات أكثر",
  },
  offers: {
    header: "العروض",
    viewAll: "عرض الكل",
    title: "انقر هنا لعرض كل العروض",
    imgName: "عرض على {imageName}",
    bankPromotionalOffers: "عرض العروض الترويجية للبنك",
    partners: {
      dining: { name: "المطاعم", text: "استرداد \u206610%\u2069 في المطاعم" },
      groceries: { name: "البقالة", text: "خصم \u20665%\u2069 في المتاجر الكبرى في أول عطلة أسبوعية من الشهر" },
      travel: { name: "السفر", text: "رحلات جوية على ستة أقساط من دون فائدة" },
      fuel: { name: "الوقود", text: "من دون رسوم إضافية في محطات الوقود" },
      films: { name: "السينما", text: "تذكرتان بسعر واحدة أيام الأربعاء" },
    },
    promotions: {
      deposit: { title: "\u20667.40%\u2069 في السنة لمدة 444 يومًا", text: "وديعة ثابتة تفتحها عبر الإنترنت" },
      car: { title: "سيارتك الجديدة، تسددها على 7 سنوات", text: "الرد خلال يوم" },
      card: { title: "بطاقة تردّ إليك", text: "نقاط على كل ما تشتريه" },
      home: { title: "كم سيكلفك منزلك؟", text: "احسب ذلك بحاسباتنا" },
    },
  },
  "supply-chain-finance-banner": { Promotion1: "فواتير تُدفع في اليوم نفسه: تمويل سلسلة التوريد لمورّديك" },
  "service-advisors": {
    advisorHeading: "مستشاريّ",
    advisorList: "قائمة المستشارين",
    fullName: "{firstName} {middleName} {lastName}",
    fullNameWithoutMiddleName: "{firstName} {lastName}",
    contactNumber: "{areaCode} {number}",
    emailTitle: "البريد الإلكتروني: {address}",
    info: `تواصل مع ${name} للحصول على بيانات مستشاريك.`,
    call: "انقر هنا للاتصال",
    serviceAdvisorType: { RM: "مدير العلاقات", SM: "مدير الخدمة" },
  },
  "wealth-management-promotional-offers": {
    Promotion1: { title: "اشترِ وحدات الصناديق في دقائق", text: "بمبلغ صغير، دون نماذج ورقية" },
    Promotion2: { title: "القليل كل شهر", text: "خطط استثمار منتظمة تُدفع من حسابك" },
    Promotion3: { title: "تخيّل مستقبلك", text: "ثم ادّخر له، هدفًا بعد هدف" },
  },
});

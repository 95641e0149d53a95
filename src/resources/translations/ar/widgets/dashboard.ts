import type { bank } from "@/resources/bank";

export const translations = ({ name }: typeof bank) => ({
  advertisements: {
    label: "من بنكك",
    promo1: "بنكك في جيبك. نزّل التطبيق وادفع بمسح الرمز.",
    promo2: "احتفظ بالرموز لنفسك. لا نطلبها منك أبدًا.",
    promo3: "هل ستسافر إلى الخارج؟ فعّل بطاقتك قبل السفر.",
  },
  "dashboard-payments": {
    payments: { name: "الدفعات", description: "أجرِ مدفوعاتك", featureText: "تحويل الأموال، دفع الفواتير..." },
    pfm: { name: "إدارة الشؤون المالية الشخصية", description: "الإدارة المالية", featureText: "الأهداف، تحليل الإنفاق..." },
    moreOptions: "خيارات أكثر",
  },
  offers: {
    header: "العروض",
    viewAll: "عرض الكل",
    title: "انقر هنا لعرض كل العروض",
    imgName: "عرض على {imageName}",
    bankPromotionalOffers: "عرض العروض الترويجية للبنك",
  },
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
    Promotion1: { title: "اشترِ وحدات الصناديق في دقائق", text: "ابتداءً من ₹ 500، دون نماذج ورقية" },
    Promotion2: { title: "القليل كل شهر", text: "خطط استثمار منتظمة تُدفع من حسابك" },
    Promotion3: { title: "تخيّل مستقبلك", text: "ثم ادّخر له، هدفًا بعد هدف" },
  },
});

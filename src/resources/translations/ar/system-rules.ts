/**
 * Returns the Arabic texts for assigning limit packages and for choosing and ordering the steps of
 * a first login. The keys of stepNames are step codes, so only their values are wording and may
 * change.
 */
export const translations = () => ({
  "system-rules": {
    header: "قواعد النظام",
    enterpriseRole: "الدور المؤسسي",
    limits: "الحدود - الإعداد على مستوى الكيان",
    selectPackage: "اختر حزمة الحدود لكل الكيانات",
    noPackages: "لم تُعيّن أي حزم حدود.",
    steps: "الدخول لأول مرة - إعداد الخطوات",
    screens: "أسماء الشاشات",
    mandatory: "إلزامي",
    select: "اختيار",
    reorder: "إعادة الترتيب",
    up: "انقر على السهم للنقل إلى أعلى",
    down: "انقر على السهم للنقل إلى أسفل",
    banner: "بدأت طلب تحديث قواعد النظام. راجع التفاصيل قبل التأكيد!",
    stepNames: { CHANGE_PASSWORD: "تغيير كلمة المرور", SETUP_SECURITY_QUESTIONS: "أسئلة الأمان", ACCEPT_TERMS_CONDS: "الشروط والأحكام" },
  },
});

import type { OwnTable } from './en';

export const ownFr: OwnTable = {
  own_house_unprotected:
    "Votre logement est créé, mais pas encore protégé\u00a0: les entreprises qui connaissent le numéro de série d'un appareil pourraient le voir.",
  own_protection_from: 'Entreprises non autorisées',
  own_protection_on: 'Seules les entreprises avec lesquelles vous partagez ce logement voient ses données',
  own_protection_off:
    "Toute entreprise qui connaît le numéro de série d'un appareil peut voir les données du logement",
  own_house_made_before:
    'Votre logement avait déjà été créé au premier essai. Vérifiez ici ce que vous avez modifié depuis.',
  own_house_leave: 'Vous ne verrez plus ce logement. Rien ne change pour son créateur.',
  own_role_elsewhere:
    "X1X a le rôle «\u00a0X2X\u00a0» dans d'autres logements. Un nouveau rôle s'y applique aussi.",
  own_role_unchecked:
    "D'autres logements n'ont pas pu être vérifiés. Si XX y a accès, un nouveau rôle s'y applique aussi.",
  own_house_leave_company:
    'Plus personne dans votre entreprise ne verra ce logement. Seul son créateur peut le partager à nouveau.',
  own_house_gone: "Ce logement a été supprimé ou n'est plus partagé avec vous.",
  own_house_switch: 'Sélectionnez un autre logement.',
  own_too_long: 'XX caractères au maximum.',
  own_map_locate: 'Où suis-je\u00a0?',
  own_map_satellite: 'Vue satellite',
  own_map_zoom_in: 'Zoomer',
  own_map_zoom_out: 'Dézoomer',
  own_consent_not_saved:
    "Votre accord n'a pas pu être enregistré. L'appareil fonctionne\u00a0; l'application vous reposera la question.",
  own_nmi_mistyped: "Ce NMI contient une faute de frappe. Comparez-le avec votre facture d'électricité.",
  own_still_waiting: 'Toujours pas de réponse. Vous pouvez attendre ou continuer.',
  own_no_answer_yet:
    'Toujours pas de réponse. Vous pouvez continuer\u00a0; votre modification peut encore être prise en compte.',
  own_house_created: 'Votre logement «\u00a0XX\u00a0» a été créé',
  own_house_twice:
    "Votre logement «\u00a0XX\u00a0» a été créé deux fois, car la connexion a été coupée. Supprimez celui dont vous n'avez pas besoin.",
  own_left_done: "L'action de tout à l'heure est maintenant terminée",
  own_left_failed: "L'action de tout à l'heure a échoué",
  own_display_saved:
    "Les nouveaux paramètres d'affichage s'appliquent après un redémarrage. Redémarrer l'application maintenant\u00a0?",
  own_answer_lost:
    "La connexion a été coupée avant la réponse. C'est peut-être fait malgré tout\u00a0: vérifiez avant de réessayer.",
  own_code_used:
    "Votre code de vérification n'est plus valable. Si un essai précédent est resté sans réponse, il a peut-être abouti\u00a0: essayez d'abord de vous connecter.",
  own_password_earlier:
    "L'action de tout à l'heure est maintenant terminée. Connectez-vous avec le mot de passe que vous aviez saisi à ce moment-là.",
  own_password_either:
    "Votre nouveau mot de passe est peut-être déjà valable. Connectez-vous avec celui-ci ou, s'il est refusé, avec l'ancien. Si aucun des deux ne fonctionne, réinitialisez votre mot de passe.",
  own_member_unknown: "Cette personne doit d'abord s'inscrire dans l'application.",
  own_server_down: 'Le serveur est injoignable',
  own_not_saved: "Votre modification n'a pas pu être enregistrée",
  own_layout_whole: 'Afficher tout le plan',
  own_layout_hold: 'Pour déplacer, appuyez longuement et faites glisser.',
  own_layout_no_wiring: "Aucune liaison électrique n'est encore tracée",
  own_earlier: 'Période précédente',
  own_later: 'Période suivante',
  own_hour: 'Heure',
  own_minute: 'Minute',
  own_seconds: 'XX\u00a0s',
  own_not_updated: "Impossible d'actualiser",
  own_no_house: "Choisissez d'abord un logement\u00a0: l'appareil y sera ajouté.",
  own_no_network: 'Sans réseau',
  own_phone_cannot_set_up:
    "Ce téléphone ne peut pas configurer d'appareils. Votre appareil reste dans le logement\u00a0; utilisez un autre téléphone pour le configurer.",
  own_takes_longer:
    "Cela prend plus de temps que d'habitude. Vous pouvez continuer d'attendre, ou arrêter et voir ce qui peut aider.",
  own_business_not_added: "Impossible d'ajouter l'entreprise",
  own_business_no_access: "L'entreprise ne voit pas encore votre logement",
  own_business_has_access: "L'entreprise voit peut-être encore votre logement",
  own_business_not_removed: "Impossible de retirer l'entreprise",
  own_share_old_role: 'Le logement est partagé, mais encore avec le rôle précédent',
  own_share_not_open: "Le logement n'est pas encore partagé",
  own_try_again: 'Réessayez\u00a0: ce qui est déjà fait ne sera pas refait.',
  own_stop_waiting: 'Ne plus attendre',
  own_no_torch: "Cet appareil photo n'a pas de lampe.",
  own_exact_position:
    "Autorisez aussi la position exacte. Sans elle, le téléphone n'indique pas quel Wi-Fi il utilise.",
  own_phone_no_local: 'Ce téléphone ne peut pas se connecter directement aux appareils.',
  own_plant_azimuth_tip: "La direction vers laquelle les panneaux sont tournés\u00a0: 180°, c'est le sud.",
  own_plant_company: 'Entreprise du propriétaire',
  own_plant_cost: "Coût de l'installation",
  own_plant_elsewhere: 'Le point sur la carte se trouve dans une autre région. Est-ce correct\u00a0?',
  own_plant_id: 'ID du logement',
  own_plant_owner: 'Propriétaire',
  own_plant_refund: 'Remboursement journalier',
  own_plant_region_open: 'Vous pouvez préciser la région. La laisser ainsi\u00a0?',
  own_plant_subsidy: 'Subvention par kWh',
  own_plant_tilt_tip: "L'angle entre les panneaux et le sol.",
  own_plant_type: "Type d'installation",
  own_plant_type_tip: 'Où se trouvent les panneaux.',
  own_module_upright: 'Portrait',
  own_module_lying: 'Paysage',
  own_layout_not_saved: "Rien n'a encore été enregistré. Vos modifications sont toujours là.",
  own_layout_wiring_not_saved: 'Les appareils sont enregistrés, mais pas encore les liaisons électriques.',
  own_layout_changed_meanwhile:
    "Le plan enregistré a changé depuis que vous l'avez ouvert. Le remplacer par le vôtre\u00a0?",
  own_layout_modules: 'Panneaux',
  own_layout_connections: 'Liaisons électriques',
  own_layout_maybe_saved:
    'Pas de réponse. Vos modifications sont peut-être déjà enregistrées. Vous les voyez toujours ici.',
  own_layout_still_saving: "Vos modifications de tout à l'heure sont encore en cours d'enregistrement.",
  own_layout_other_inverter:
    'Cette chaîne est déjà reliée à un autre onduleur. La relier plutôt à celui qui est sélectionné\u00a0?',
  own_layout_same_string: 'Ce panneau appartient-il à la même chaîne\u00a0?',
  own_optimizer_in_place: 'Le nouvel optimiseur a déjà une place sur le toit. Cette place resterait vide.',
  own_settings_changed_meanwhile:
    'Les réglages enregistrés ont changé depuis que vous les avez ouverts. Les remplacer par les vôtres\u00a0?',
  own_schedule_saved: "Votre programme est enregistré, mais l'appareil ne le suit pas encore.",
  own_plan_over_night: 'Divisez la nuit à minuit en deux plages horaires.',
  own_optimizer_history_left:
    "L'historique de l'ancien optimiseur ne sera pas transféré au nouveau. Il ne sera plus possible de le faire plus tard.",
  own_optimizer_leave_history: 'Ne pas transférer',
  own_rate_per_kwh: 'XX centimes/kWh',
  own_rate_basic_price: '+ prix de base\u00a0: XX EUR/mois',
  own_rate_question_day: 'Le prix de votre électricité varie-t-il au cours de la journée\u00a0?',
  own_rate_question_weekday:
    'Le prix de votre électricité est-il différent en semaine et les jours fériés\u00a0?',
  own_rate_question_month:
    'Le prix de votre électricité augmente-t-il au cours du mois à mesure que vous consommez\u00a0?',
  own_rate_question_year:
    "Le prix de votre électricité augmente-t-il au cours de l'année avec votre consommation totale\u00a0?",
  own_rate_question_season: 'Le prix de votre électricité varie-t-il selon la saison\u00a0?',
  own_schedule_timer: 'X1X · X3X à X2X',
  own_supply_mode_preview: 'Pour comparer seulement\u00a0: rien ne change dans votre logement.',
  own_no_position: "Votre position n'a pas pu être déterminée. Veuillez réessayer.",
  own_check_unavailable: 'La vérification de sécurité est indisponible pour le moment.',
  own_no_navigation_app: "Aucune application de navigation n'est installée sur ce téléphone.",
  own_map_app_baidu: 'Baidu Maps',
  own_map_app_amap: 'Amap',
  own_map_app_google: 'Google Maps',
  own_map_app_tencent: 'Tencent Maps',
  own_map_app_apple: 'Apple Plans',
};

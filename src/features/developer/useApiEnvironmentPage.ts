import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type ApiEnvironment, getApiEnvironmentList } from '@/config/apiEnvironments';
import { getCurrentApiEnvironment, saveApiEnvironment } from '@/core/environment';

export function useApiEnvironmentPage() {
  const navigation = useNavigation();
  const [selectedEnvironment, select] = useState<ApiEnvironment>();
  useEffect(() => {
    void getCurrentApiEnvironment().then(select);
  }, []);
  return {
    environmentList: getApiEnvironmentList(),
    selectedEnvironment,
    changeServer: (environment: ApiEnvironment) => select(environment),
    async confirm() {
      // The app then starts anew. Going back as well would interrupt that in browsers.
      if (selectedEnvironment) await saveApiEnvironment(selectedEnvironment);
      else navigation.goBack();
    },
  };
}

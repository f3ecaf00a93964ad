import { createApi } from '@reduxjs/toolkit/query/react';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { readWeather, type WeatherReply, type WeatherReport } from './weatherReport';

export const weatherApi = createApi({
  reducerPath: 'weatherApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'ZELO_SITE_GATEWAY_API_BASE_URL' }),
  endpoints: (build) => ({
    getWeatherInfo: build.query<WeatherReport, void>({
      extraOptions: { maxRetries: 0 },
      queryFn: async (_argument, _api, _options, request) => {
        const { data, error } = await request({
          url: 'v2/weather',
          params: { dataType: 'rhrread,warnsum' },
        });
        if (error) return { error };
        try {
          return { data: readWeather(data as WeatherReply) };
        } catch (failure) {
          return { error: { status: 'CUSTOM_ERROR', error: String(failure) } };
        }
      },
    }),
  }),
});

export const { useGetWeatherInfoQuery } = weatherApi;
